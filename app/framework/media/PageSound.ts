import { AppState } from 'react-native';
import { DApplication } from '../application/DApplication';
import { isAppInFront } from '../application/inFront';
import type { BaseController } from '../screen/BaseController';
import { callEach } from '../utils/listeners';
import { MediaPlayer } from './MediaPlayer';
import { INTERRUPTED, MediaPlayerEvent, type MediaPlayerListener } from './MediaPlayerEvent';

export type SoundStatus = 'idle' | 'loading' | 'playing' | 'paused' | 'failed';

interface PageSoundOptions {
  /** The sounds are voice messages, which only the host can play. */
  areVoices?: boolean;
  /** The sound has played to its end; the next one may follow. */
  onEnd?: (item: string) => void;
}

/**
 * The sounds of a page with many of them: one plays at a time. It falls silent when something covers the page or the
 * app leaves the front, begins nothing there, and ends with the page. Rows show it with `SoundWaves` or `useSoundStatus`.
 */
export class PageSound implements MediaPlayerListener {
  /** What was chosen last, by its address or by the name that it was given. */
  private item = '';
  private status: SoundStatus = 'idle';
  private player: MediaPlayer | undefined;
  private readonly listeners = new Set<() => void>();

  constructor(
    private readonly page: BaseController,
    private readonly options: PageSoundOptions = {},
  ) {}

  statusOf(item: string): SoundStatus {
    return item === this.item ? this.status : 'idle';
  }

  /** Plays from the start, in place of the one before. What plays already, plays on. */
  play(source?: string | null, item = source ?? ''): void {
    const { controllerIsActive, isCovered } = this.page;
    if (!source || !controllerIsActive || isCovered || !isAppInFront()) return;
    if (['loading', 'playing'].includes(this.statusOf(item))) return;
    const player = this.preparePlayer();
    this.item = item;
    void player.play(source);
    this.change('loading');
  }

  /** Plays, pauses and goes on, as a button with two pictures does. */
  toggle(source?: string | null, item = source ?? ''): void {
    const status = this.statusOf(item);
    if (status === 'loading' || status === 'playing') this.pause();
    else if (status === 'paused') this.player?.start();
    else this.play(source, item);
  }

  /** What plays goes by another name from now on. */
  rename(item: string, name: string): void {
    if (item === this.item) this.item = name;
  }

  pause(): void {
    if (this.status === 'loading') this.stop();
    if (this.status !== 'playing') return;
    this.player?.pause();
    this.change('paused');
  }

  stop(): void {
    this.player?.stop();
    this.change('idle');
  }

  /** Calls the listener after every change, until the function that it answers is called. */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  onEvent(event: MediaPlayerEvent, detail?: unknown): void {
    if (event === MediaPlayerEvent.Playing) this.change('playing');
    else if (event === MediaPlayerEvent.PlayStop) this.change(detail === INTERRUPTED ? 'paused' : 'idle');
    else if (event === MediaPlayerEvent.Error || detail) this.fail();
    else if (event === MediaPlayerEvent.Complete) this.options.onEnd?.(this.item);
  }

  private fail(): void {
    this.change('failed');
    DApplication.showToast('音频播放失败');
  }

  private change(status: SoundStatus): void {
    if (status === this.status) return;
    this.status = status;
    callEach(this.listeners, (listener) => listener());
  }

  private preparePlayer(): MediaPlayer {
    if (this.player) return this.player;
    const player = this.options.areVoices ? MediaPlayer.createVoice() : MediaPlayer.createSound();
    player.setEventListener(this);
    const appState = AppState.addEventListener('change', (state) => {
      if (state !== 'active') this.pause();
    });
    this.page.on('cover', () => this.pause());
    this.page.on('unmount', () => {
      appState.remove();
      player.release();
    });
    this.player = player;
    return player;
  }
}
