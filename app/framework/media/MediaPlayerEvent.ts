export enum MediaPlayerEvent {
  /** The sound could not be loaded. */
  Error = 0,
  Prepared = 1,
  /** Played to its end, or broke off: then with a text that says so. */
  Complete = 2,
  Playing = 3,
  /** Ended, paused or stopped; with `INTERRUPTED` when nobody has asked for it. */
  PlayStop = 4,
}

/** A call, another app or earphones that were pulled out have paused the sound. It can go on. */
export const INTERRUPTED = 'interrupted';

export interface MediaPlayerListener {
  onEvent(event: MediaPlayerEvent, data?: unknown): void;
}
