/**
 * Builds Metro's configuration on Expo's defaults, with WASM files as assets and a step that joins
 * scripts before granular chunks are serialized.
 */
const { getDefaultConfig } = require('expo/metro-config');
const joinScripts = require('./tools/browser/joinScripts.cjs');

const config = getDefaultConfig(__dirname);
// The browser's SQLite is a WASM file.
config.resolver.assetExts.push('wasm');

/**
 * Taken out before it is replaced below; looked up later, it would be the new function, calling
 * itself without end.
 */
const { customSerializer } = config.serializer;
config.serializer.customSerializer = (entryFile, preModules, graph, options) => {
  if (options.serializerOptions?.chunkingStrategy === 'granular') joinScripts(entryFile, graph);
  return customSerializer(entryFile, preModules, graph, options);
};

module.exports = config;
