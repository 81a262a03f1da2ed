const { testEnvironment } = require('jest-expo/ios/jest-preset');

const isWorker = process.argv[1]?.includes('jest-worker');

// A worker that is done gives its memory back in good order, which takes a busy machine so long that Jest reports it.
if (isWorker) process.once('exit', () => process.kill(process.pid, 'SIGKILL'));

/** What the app still waits for when its test has ended keeps no worker from ending. */
module.exports = class extends require(testEnvironment) {
  constructor(...args) {
    super(...args);
    if (!isWorker) return;
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...timer) => start(...timer).unref();
    }
  }
};
