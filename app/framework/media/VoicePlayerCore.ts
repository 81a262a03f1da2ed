import { SpeexPlayerPlugin } from '../host';
import type { HostEvents } from '../host/HostModules';
import { MediaPlayerCore } from './MediaPlayerCore';
import { MediaPlayerEvent } from './MediaPlayerEvent';

/** Plays voice messages through the host, which has one player for them and knows neither a position nor a pause. */
export class VoicePlayerCore extends MediaPlayerCore {
  override readonly extension = '.spx';
  private path = '';
  private isStarted = false;
  /** The host still has to say that the message before has ended. */
  private isEndingOther = false;

  private readonly handleStatus = ({ status }: HostEvents['speexPlayerStatus']): void => {
    const isOther = this.isEndingOther;
    this.isEndingOther = false;
    if (!this.isStarted) return;
    if (status === 'started') {
      this.emitEvent(MediaPlayerEvent.Playing);
    } else if (!isOther) {
      this.isStarted = false;
      this.emitEvent(MediaPlayerEvent.PlayStop);
      if (status === 'playFinished') this.emitEvent(MediaPlayerEvent.Complete);
    }
  };

  init(): void {}

  setSource(path: string, autoPlay: boolean): void {
    if (/^https?:/.test(path)) {
      this.emitEvent(MediaPlayerEvent.Error, 'The host plays files only.');
      return;
    }
    this.path = path;
    this.emitEvent(MediaPlayerEvent.Prepared);
    if (autoPlay) this.start();
  }

  start(): void {
    if (!this.path) return;
    this.isEndingOther ||= this.isStarted;
    this.isStarted = true;
    SpeexPlayerPlugin.onPlayerStatus = this.handleStatus;
    SpeexPlayerPlugin.playAudioWithPath(this.path);
  }

  pause(): void {
    this.stop();
  }

  stop(): void {
    if (!this.isStarted) return;
    this.isStarted = false;
    this.isEndingOther = true;
    SpeexPlayerPlugin.stopPlay();
    this.emitEvent(MediaPlayerEvent.PlayStop);
  }

  release(): void {
    this.stop();
    this.path = '';
  }

  getCurrent(callback: (seconds: number) => void): void {
    callback(0);
  }

  getDuration(): number {
    return 0;
  }

  isPlaying(): boolean {
    return this.isStarted;
  }

  seekTo(): void {}
}
