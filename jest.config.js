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
  setupFiles: ['<rootDir>/tests/setup.ts'],
  moduleNameMapper: {
    // The real SQLite library, on Node's own SQLite.
    '^\\./ExpoSQLite$': `${sqlite}/ExpoSQLite.ts`,
    '^@react-native-async-storage/async-storage$': '@react-native-async-storage/async-storage/jest/async-storage-mock',
    '^\\./SQLiteDevToolsClient$': `${sqlite}/SQLiteDevToolsClient.ts`,
  },
};
