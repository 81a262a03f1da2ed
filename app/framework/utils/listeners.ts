/** Tells one who listens. A failure there is reported and is no concern of the one who tells. */
export function callSafely(call: () => void): void {
  try {
    call();
  } catch (error) {
    Logger.error('A listener has failed.', error);
  }
}

/** Tells everybody who listens now; one who fails holds up nobody else. */
export function callEach<Listener>(listeners: Iterable<Listener>, call: (listener: Listener) => void): void {
  for (const listener of [...listeners]) callSafely(() => call(listener));
}
