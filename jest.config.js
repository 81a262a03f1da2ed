const preset = require('jest-expo/ios/jest-preset');

// Machines stand at UTC, phones don't: here the phone is where most families live. `travelTo` takes it abroad.
if (/^(|UTC|Etc\/UTC)$/.test(process.env.TZ ?? '')) process.env.TZ = 'Asia/Shanghai';

const sqlite = '<rootDir>/simulator/jest/sqlite';

/** Packages that come as ES modules only, beside those of the preset. */
const esModules = ['stringify-entities', 'character-entities'];

module.exports = {
  preset: 'jest-expo/ios',
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', `(?!(${esModules.join('|')}|`),
  ),
  // The very first run translates a page's files while its test waits.
  testTimeout: 30_000,
  // A busy machine takes its time to free a worker's memory, and a small one has little for what piles up there.
  workerGracefulExitTimeout: 10_000,
  workerIdleMemoryLimit: '800MB',
  setupFilesAfterEnv: ['<rootDir>/simulator/jest/setup.ts'],
  fakeTimers: {
    // A Wednesday morning: no test depends on the day it runs on.
    now: new Date(2027, 0, 6, 10, 30).getTime(),
    // What takes no time stays real: files, the database, answers.
    doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'],
  },
  // Jest's name for the one that tells of files only when they fail; it needs not tell of them again at the end.
  reporters: [['agent', { summaryThreshold: 10_000 }]],
  filter: '<rootDir>/simulator/jest/filter.cjs',
  moduleNameMapper: {
    // The real SQLite library, on Node's own SQLite.
    '^\\./ExpoSQLite$': `${sqlite}/ExpoSQLite.ts`,
    '^@react-native-async-storage/async-storage$': '@react-native-async-storage/async-storage/jest/async-storage-mock',
    '^\\./SQLiteDevToolsClient$': `${sqlite}/SQLiteDevToolsClient.ts`,
  },
};
