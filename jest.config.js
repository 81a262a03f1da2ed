const preset = require('jest-expo/ios/jest-preset');

const sqlite = '<rootDir>/tests/sqlite';

/** Packages that come as ES modules only, beside those of the preset. */
const esModules = ['stringify-entities', 'character-entities'];

module.exports = {
  preset: 'jest-expo/ios',
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${esModules.join('|')}|`),
  ),
  // A busy machine is slow; a test that hangs still ends.
  testTimeout: 30_000,
  testEnvironment: '<rootDir>/tests/environment.js',
  // Each test file leaves something behind in its worker; a large one also takes long to end.
  workerIdleMemoryLimit: '500MB',
  setupFilesAfterEnv: ['<rootDir>/tests/setup.ts'],
  // What takes no time stays real: files, the database, answers.
  fakeTimers: { doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'] },
  resolver: '<rootDir>/tests/resolver.js',
  moduleNameMapper: {
    // The real SQLite library, on Node's own SQLite.
    '^\\./ExpoSQLite$': `${sqlite}/ExpoSQLite.ts`,
    '^@react-native-async-storage/async-storage$': '@react-native-async-storage/async-storage/jest/async-storage-mock',
    '^\\./SQLiteDevToolsClient$': `${sqlite}/SQLiteDevToolsClient.ts`,
    '^\\./useScrollOffset$': '<rootDir>/tests/useScrollOffset.ts',
    // Gestures look for the animations' native half.
    '^\\./installUIRuntimeBindings$':
      'react-native-gesture-handler/src/handlers/gestures/installUIRuntimeBindings.web.ts',
  },
};
