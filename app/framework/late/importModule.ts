// What `import()` does in the bundles; see metro.config.js.
type ImportModule = (...module: unknown[]) => Promise<unknown>;

interface Guard {
  reportFatalError: (error: unknown) => void;
}

const expoImport = require('expo/internal/async-require-module') as ImportModule;

/** What failed once is half there, and would be handed out so the next time. */
const failures = new Map<unknown, Promise<never>>();

/**
 * Code that fails while it is loaded would end the whole app on a phone, as where the host lacks a library's native half.
 * Here whoever has asked for the code hears of it instead.
 */
const importModule: ImportModule = (id, ...about) => {
  const { ErrorUtils: guard } = globalThis as { ErrorUtils?: Guard };
  if (!guard) return expoImport(id, ...about);
  const { reportFatalError } = guard;
  guard.reportFatalError = (error) => void failures.set(id, Promise.reject(error));
  try {
    const loaded = failures.get(id) ?? expoImport(id, ...about);
    return failures.get(id) ?? loaded;
  } finally {
    guard.reportFatalError = reportFatalError;
  }
};

module.exports = Object.assign(importModule, expoImport);
