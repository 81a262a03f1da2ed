// What `import()` does in the bundles; see metro.config.js.
type ImportModule = (...module: unknown[]) => Promise<unknown>;

const expoImport = require('expo/internal/async-require-module') as ImportModule;

/** Code that fails while it is loaded is told by the promise, as everywhere else. */
const importModule: ImportModule = (...module) => {
  try {
    return expoImport(...module);
  } catch (error) {
    return Promise.reject(error);
  }
};

module.exports = Object.assign(importModule, expoImport);
