import { AppState } from 'react-native';
import { type BaseController, DApplication } from '@/framework';
import { MediaPlayer } from '@/framework/media/MediaPlayer';
import { MediaPlayerEvent, type MediaPlayerListener } from '@/framework/media/MediaPlayerEvent';
import { callEach } from '@/framework/utils/listeners';
import type { RecordNoteSentenceEntity } from '../records/RecordNoteSentenceEntity';

/** Where the player is. Times are seconds. */
interface Playback {
  isPlaying: boolean;
  currentTime: number;
  duration: number;
  /** The sentence that is heard; -1 before the sound is there. */
  playingIndex: number;
}

type Span = Pick<RecordNoteSentenceEntity, 'skipHead' | 'skipTail'>;

const REFRESH_MS = 500;
/** Players begin a little before the place that they are sent to. */
const INACCURACY = 0.3;

const isHeardAt = ({ skipHead, skipTail }: Span, position: number): boolean =>
  skipHead <= position && position <= skipTail;

/** The sentence that is heard at a position. Between two of them the last one stays. */
export function findHeard(sentences: readonly Span[], position: number, last: number): number {
  const current = sentences[last];
  if (current && position < current.skipHead && isHeardAt(current, position + INACCURACY)) return last;
  const heard = sentences.findLastIndex((sentence) => isHeardAt(sentence, position));
  return heard < 0 ? Math.max(last, 0) : heard;
}

/** The sentence that was begun last before a position. */
const findBegun = (sentences: readonly Span[], position: number): number =>
  Math.max(
    sentences.findLastIndex(({ skipHead }) => skipHead >= 0 && skipHead <= position),
    0,
  );

/**
 * Plays a sound and knows which of its sentences is heard. It falls silent when something covers the page or the app
 * leaves the front, and ends with the page. `usePlayback` draws what it says.
 */
export class SentencePlayer implements MediaPlayerListener {
  playback: Playback = { isPlaying: false, currentTime: 0, duration: 0, playingIndex: -1 };
  private readonly player = MediaPlayer.createSound();
  private sentences: readonly RecordNoteSentenceEntity[] = [];
  private source = '';
  private status: 'loading' | 'ready' | 'failed' = 'loading';
  private isComplete = false;
  /** Counts the jumps: a position from before the last one is no longer true. */
  private jumps = 0;
  private timer: ReturnType<typeof setInterval> | undefined;
  private readonly listeners = new Set<() => void>();

  constructor(private readonly page: BaseController) {
    this.player.setEventListener(this);
    const appState = AppState.addEventListener('change', (state) => state !== 'active' && this.pause());
    page.on('cover', () => this.pause());
    page.on('unmount', () => {
      appState.remove();
      clearInterval(this.timer);
      this.player.release();
    });
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** When the file was only read again, its sound plays on. */
  load(source: string, sentences: readonly RecordNoteSentenceEntity[]): void {
    this.sentences = sentences;
    if (!source || source === this.source || !this.page.controllerIsActive) return;
    this.source = source;
    this.open();
  }

  toggle(): void {
    if (this.status === 'failed') this.open();
    if (this.status !== 'ready') DApplication.showToast(this.source ? '正在加载音频中' : '播放地址不存在');
    else if (this.playback.isPlaying) this.player.pause();
    else {
      if (this.isComplete) this.change({ playingIndex: 0 });
      this.player.start();
    }
  }

  pause(): void {
    if (this.playback.isPlaying) this.player.pause();
  }

  seekTo(position: number, playingIndex = findBegun(this.sentences, position)): void {
    if (this.status !== 'ready' || position < 0) return;
    this.jumps += 1;
    this.isComplete = false;
    this.player.seekTo(position);
    this.change({ currentTime: position, playingIndex });
  }

  seekToSentence(index: number): void {
    this.seekTo(this.sentences[index]?.skipHead ?? -1, index);
  }

  onEvent(event: MediaPlayerEvent, failure?: unknown): void {
    if (event === MediaPlayerEvent.Prepared) {
      this.status = 'ready';
      void this.refresh();
    } else if (event === MediaPlayerEvent.Playing) {
      this.isComplete = false;
      this.changePlaying(true);
    } else if (event === MediaPlayerEvent.PlayStop) this.changePlaying(false);
    else if (event === MediaPlayerEvent.Error) this.fail(failure);
    else if (failure) this.page.showErrorToast({ msg: String(failure) });
    else void this.complete();
  }

  private open(): void {
    this.status = 'loading';
    void this.player.setSource(this.source);
  }

  private fail(failure: unknown): void {
    this.status = 'failed';
    this.page.showErrorToast(failure ?? {});
  }

  /** The end stays in sight until it plays again, from the start. */
  private async complete(): Promise<void> {
    this.isComplete = true;
    await this.refresh();
    if (this.isComplete) this.player.seekTo(0);
  }

  private changePlaying(isPlaying: boolean): void {
    clearInterval(this.timer);
    this.change({ isPlaying });
    if (!isPlaying) return;
    void this.refresh();
    this.timer = setInterval(() => void this.refresh(), REFRESH_MS);
  }

  private async refresh(): Promise<void> {
    const { jumps } = this;
    const currentTime = await this.player.getCurrent();
    if (jumps !== this.jumps) return;
    const playingIndex = findHeard(this.sentences, currentTime, this.playback.playingIndex);
    this.change({ currentTime, duration: this.player.getDuration(), playingIndex });
  }

  private change(change: Partial<Playback>): void {
    this.playback = { ...this.playback, ...change };
    callEach(this.listeners, (listener) => listener());
  }
}
