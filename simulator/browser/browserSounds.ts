import type { Sound, SoundPlayer } from '@/framework/host';
import type { MemoryFiles } from '../host/MemoryFiles';

class BrowserSound implements Sound {
  constructor(private readonly audio: HTMLAudioElement) {}

  play(onEnd: (succeeded: boolean) => void): void {
    this.audio.onended = () => onEnd(true);
    this.audio.play().catch(() => onEnd(false));
  }

  pause(onPaused?: () => void): void {
    this.audio.pause();
    onPaused?.();
  }

  stop(onStopped?: () => void): void {
    this.audio.pause();
    this.audio.currentTime = 0;
    onStopped?.();
  }

  release(): void {
    this.audio.onended = null;
    this.audio.pause();
    this.audio.removeAttribute('src');
  }

  getCurrentTime(callback: (seconds: number) => void): void {
    callback(this.audio.currentTime);
  }

  setCurrentTime(seconds: number): void {
    this.audio.currentTime = seconds;
  }

  getDuration(): number {
    return Number.isFinite(this.audio.duration) ? this.audio.duration : 0;
  }

  isPlaying(): boolean {
    return !this.audio.paused;
  }
}

/** Plays files of the simulated phone and addresses that the browser can reach. */
export function createBrowserSounds(files: MemoryFiles): SoundPlayer {
  return {
    setCategory: () => {},
    createSound(source, onLoaded) {
      const file = files.read(source);
      const audio = new Audio();
      audio.src = file ? URL.createObjectURL(file) : source;
      audio.onloadedmetadata = () => onLoaded();
      audio.onerror = () => onLoaded(audio.error ?? new Error('The sound can not be played.'));
      return new BrowserSound(audio);
    },
  };
}
