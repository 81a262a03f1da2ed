/** Only one tab can hold the local database. Answers false when another one does. */
export function claimDatabase(): Promise<boolean> {
  return new Promise((resolve) => {
    void navigator.locks.request('velko-database', { ifAvailable: true }, (lock) => {
      resolve(lock !== null);
      // Held until the tab closes.
      return lock ? new Promise(() => {}) : undefined;
    });
  });
}
