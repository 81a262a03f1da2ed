const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser's SQLite is a WASM file.
config.resolver.assetExts.push('wasm');

/** Gestures take Reanimated along if it is there, and with it every first page would load 600 KB more in the browser. */
const isOptional = ({ originModulePath }, moduleName, platform) =>
  platform === 'web' && moduleName === 'react-native-reanimated' && originModulePath.includes('gesture-handler');

config.resolver.resolveRequest = (context, moduleName, platform) =>
  isOptional(context, moduleName, platform)
    ? { type: 'sourceFile', filePath: path.join(__dirname, 'simulator/browser/noReanimated.js') }
    : context.resolveRequest(context, moduleName, platform);

module.exports = config;
