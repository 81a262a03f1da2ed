const { testEnvironment } = require('jest-expo/ios/jest-preset');

// A worker that is done gives its memory back in good order, which takes a busy machine so long that Jest reports it.
if (process.argv[1]?.includes('jest-worker')) process.once('exit', () => process.kill(process.pid, 'SIGKILL'));

module.exports = require(testEnvironment);
