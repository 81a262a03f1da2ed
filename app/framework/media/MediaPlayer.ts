import { stayAwake } from '../screen/StayAwake';
import { MediaDownloadManager } from './MediaDownloadManager';
import type { MediaPlayerCore } from './MediaPlayerCore';
import { MediaPlayerEvent, type MediaPlayerListener } from './MediaPlayerEvent';
import { pauseHostMusic } from './pauseHostMusic';
import { SoundPlayerCore } from './SoundPlayerCore';
import { VoicePlayerCore } from './VoicePlayerCore';

/** A screen's player: remote sounds are played from the cache. The screen releases it when it closes. */
export class MediaPlayer {
  private readonly downloads = new MediaDownloadManager();
  private listener: MediaPlayerListener | undefined;
  /** Counts what was asked for, so that a download that took too long isn't played over a newer sound. */
  private request = 0;
  /** Whether the sound that is being downloaded plays as soon as it is there. */
  private autoPlay = false;
  private letSleep: (() => void) | undefined;

  static createSound(): MediaPlayer {
    return new MediaPlayer(new SoundPlayerCore());
  }

  /** For voice messages, which only the host can play. */
  static createVoice(): MediaPlayer {
    return new MediaPlayer(new VoicePlayerCore());
  }

  constructor(private readonly core: MediaPlayerCore) {
    core.init();
    core.setEventListener(this);
  }

  setEventListener(listener: MediaPlayerListener): void {
    this.listener = listener;
  }

  onEvent(event: MediaPlayerEvent, data?: unknown): void {
    Logger.info('播放器事件', { type: MediaPlayerEvent[event], data });
    this.stayAwake(event === MediaPlayerEvent.Playing);
    if (event === MediaPlayerEvent.Playing) pauseHostMusic();
    this.listener?.onEvent(event, data);
  }

  private stayAwake(isPlaying: boolean): void {
    this.letSleep?.();
    this.letSleep = isPlaying ? stayAwake() : undefined;
  }

  async setSource(source: string, autoPlay = false): Promise<void> {
    const request = ++this.request;
    this.autoPlay = autoPlay;
    this.core.stop();
    if (!source) return;
    // What is asked for from now on is meant for the new sound.
    this.core.release();
    const path = await this.findPath(source);
    if (request === this.request) this.core.setSource(path, this.autoPlay);
  }

  private async findPath(source: string): Promise<string> {
    try {
      const path = await this.downloads.getCachePathOrDownload(source, this.core.findExtension(source));
      Logger.info('下载完成');
      return path;
    } catch (error) {
      Logger.info('下载失败', error);
      return source;
    }
  }

  play(source: string): Promise<void> {
    return this.setSource(source, true);
  }

  start(): void {
    this.autoPlay = true;
    this.core.start();
  }

  pause(): void {
    this.autoPlay = false;
    this.core.pause();
  }

  stop(): void {
    this.autoPlay = false;
    this.core.stop();
  }

  release(): void {
    // A sound that is still on its way must not start after its screen has closed.
    this.request++;
    this.core.release();
    this.stayAwake(false);
  }

  isPlaying(): boolean {
    return this.core.isPlaying();
  }

  getDuration(): number {
    return this.core.getDuration();
  }

  seekTo(seconds: number): void {
    this.core.seekTo(seconds);
  }

  getCurrent(): Promise<number> {
    return new Promise((resolve) => this.core.getCurrent(resolve));
  }
}
