import type { MediaPlayerEvent, MediaPlayerListener } from './MediaPlayerEvent';

/** What plays one sound at a time behind a `MediaPlayer`. Positions are seconds. */
export abstract class MediaPlayerCore {
  private listener: MediaPlayerListener | undefined;

  setEventListener(listener: MediaPlayerListener): void {
    this.listener = listener;
  }

  protected emitEvent(event: MediaPlayerEvent, data?: unknown): void {
    this.listener?.onEvent(event, data);
  }

  /** The ending of the file that a sound is stored in. */
  abstract findExtension(source: string): string;
  abstract init(): void;
  abstract setSource(path: string, autoPlay: boolean): void;
  abstract start(): void;
  abstract pause(): void;
  abstract stop(): void;
  abstract release(): void;
  abstract getCurrent(callback: (seconds: number) => void): void;
  abstract getDuration(): number;
  abstract isPlaying(): boolean;
  abstract seekTo(seconds: number): void;
}
