const report = (error: unknown): void => Logger.info('The screen goes off as always.', error);

/** Done by browsers, too, if their page has a secure address. */
export function keepScreenOn(): () => void {
  const tag = String(Math.random());
  // What has not begun yet can't be ended.
  const begun = import('expo-keep-awake').then(async (screen) => {
    await screen.activateKeepAwakeAsync(tag);
    return () => screen.deactivateKeepAwake(tag);
  });
  begun.catch(report);
  return () =>
    void begun.then(
      (end) => end().catch(report),
      () => {},
    );
}
