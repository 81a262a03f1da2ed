/**
 * The app under test lives in real time: lists, toasts and devices go on by themselves between two steps of a test.
 * React takes such a change for one that the test forgot to wait for, unless it is told that this is no test of its own.
 */
beforeEach(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});
