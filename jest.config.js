const sqlite = '<rootDir>/tests/sqlite';

module.exports = {
  preset: 'jest-expo/ios',
  setupFiles: ['<rootDir>/tests/setup.ts'],
  moduleNameMapper: {
    // The real SQLite library, on Node's own SQLite.
    '^\\./ExpoSQLite$': `${sqlite}/ExpoSQLite.ts`,
    '^@react-native-async-storage/async-storage$': '@react-native-async-storage/async-storage/jest/async-storage-mock',
    '^\\./SQLiteDevToolsClient$': `${sqlite}/SQLiteDevToolsClient.ts`,
  },
};
