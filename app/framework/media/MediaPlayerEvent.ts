export enum MediaPlayerEvent {
  /** The sound could not be loaded. */
  Error = 0,
  Prepared = 1,
  /** Played to its end, or broke off: then with a text that says so. */
  Complete = 2,
  Playing = 3,
  /** Ended, paused or stopped. */
  PlayStop = 4,
}

export interface MediaPlayerListener {
  onEvent(event: MediaPlayerEvent, data?: unknown): void;
}
