/** Takes as long as told. Without a delay it is the next turn, which also comes while a test's clock stands still. */
export const pause = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => {
    if (milliseconds > 0 || typeof setImmediate === 'undefined') setTimeout(resolve, milliseconds);
    else setImmediate(resolve);
  });
