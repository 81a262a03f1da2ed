/*
 * Plays sounds with the browser's audio elements. `createSound` returns at once, while `onLoaded`
 * comes later: without an argument when the metadata is there, or with an error. The handlers
 * belong to the latest `play`, since each call replaces those before.
 */
import type { Sound, SoundPlayer } from '@/framework/host';
import type { MemoryFiles } from '../host/MemoryFiles';

class BrowserSound implements Sound {
  constructor(private readonly audio: HTMLAudioElement) {}

  play(onEnd: (succeeded: boolean) => void, onInterrupted?: () => void): void {
    // At its natural end a sound fires `pause` as well as `ended`; the check of `audio.ended`
    // keeps that from counting as an interruption.
    this.audio.onended = () => onEnd(true);
    // A key of the keyboard, or the browser's own button.
    this.audio.onpause = () => this.audio.ended || onInterrupted?.();
    this.audio.play().catch(() => onEnd(false));
  }

  /**
   * The handler goes first: the `pause` event arrives after the call, and would otherwise report a
   * wanted pause as an interruption.
   */
  private rest(): void {
    this.audio.onpause = null;
    this.audio.pause();
  }

  pause(onPaused?: () => void): void {
    this.rest();
    onPaused?.();
  }

  stop(onStopped?: () => void): void {
    this.rest();
    this.audio.currentTime = 0;
    onStopped?.();
  }

  release(): void {
    this.audio.onended = null;
    this.rest();
    this.audio.removeAttribute('src');
  }

  getCurrentTime(callback: (seconds: number) => void): void {
    callback(this.audio.currentTime);
  }

  setCurrentTime(seconds: number): void {
    this.audio.currentTime = seconds;
  }

  getDuration(): number {
    // The duration is NaN before the metadata is loaded and infinite for an endless stream; both
    // give 0.
    return Number.isFinite(this.audio.duration) ? this.audio.duration : 0;
  }

  isPlaying(): boolean {
    return !this.audio.paused;
  }
}

/** Plays files of the simulated phone and addresses that the browser can reach. */
export function createBrowserSounds(files: MemoryFiles): SoundPlayer {
  const findFile = (path: string): string => {
    const file = files.open(path);
    // What comes with the app lies beside its page.
    return file ? URL.createObjectURL(file) : decodeURIComponent(path.slice('file://'.length));
  };
  return {
    createSound(source, onLoaded) {
      const audio = new Audio();
      audio.src = source.startsWith('file:') ? findFile(source) : source;
      audio.onloadedmetadata = () => onLoaded();
      audio.onerror = () => onLoaded(audio.error ?? new Error('The sound can not be played.'));
      return new BrowserSound(audio);
    },
  };
}
