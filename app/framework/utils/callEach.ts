/** Calls everybody who listens. One who fails is reported and holds up nobody else. */
export function callEach<Listener>(listeners: Iterable<Listener>, call: (listener: Listener) => void): void {
  for (const listener of [...listeners]) {
    try {
      call(listener);
    } catch (error) {
      Logger.error('A listener has failed.', error);
    }
  }
}
