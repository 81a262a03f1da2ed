import { getHost, type Sound } from '../host';
import { MediaPlayerCore } from './MediaPlayerCore';
import { MediaPlayerEvent } from './MediaPlayerEvent';

/** Plays through the phone's sound player. */
export class SoundPlayerCore extends MediaPlayerCore {
  private sound: Sound | undefined;
  private isLoading = false;
  /** Whether the sound plays as soon as it has loaded. */
  private autoPlay = false;

  init(): void {
    getHost().phone.sounds.setCategory('Playback');
  }

  setSource(path: string, autoPlay = false): void {
    this.release();
    this.isLoading = true;
    this.autoPlay = autoPlay;
    const sound = getHost().phone.sounds.createSound(path, (error) => {
      if (this.sound !== sound) return;
      this.isLoading = false;
      if (error) {
        this.emitEvent(MediaPlayerEvent.Error, error);
        return;
      }
      this.emitEvent(MediaPlayerEvent.Prepared);
      if (this.autoPlay) this.start();
    });
    this.sound = sound;
  }

  play(path: string): void {
    this.setSource(path, true);
  }

  start(): void {
    const { sound } = this;
    this.autoPlay = true;
    if (!sound || this.isLoading) return;
    this.emitEvent(MediaPlayerEvent.Playing);
    sound.play((succeeded) => {
      if (this.sound !== sound) return;
      this.emitEvent(MediaPlayerEvent.PlayStop);
      this.emitEvent(MediaPlayerEvent.Complete, succeeded ? undefined : '播放异常');
    });
  }

  pause(): void {
    this.autoPlay = false;
    this.sound?.pause(() => this.emitEvent(MediaPlayerEvent.PlayStop));
  }

  stop(): void {
    this.autoPlay = false;
    this.sound?.stop(() => this.emitEvent(MediaPlayerEvent.PlayStop));
  }

  release(): void {
    this.sound?.release();
    this.sound = undefined;
  }

  getCurrent(callback: (seconds: number) => void): void {
    this.sound?.getCurrentTime(callback);
  }

  getDuration(): number {
    return this.sound?.getDuration() ?? 0;
  }

  isPlaying(): boolean {
    return this.sound?.isPlaying() ?? false;
  }

  seekTo(seconds: number): void {
    this.sound?.setCurrentTime(seconds);
  }
}
