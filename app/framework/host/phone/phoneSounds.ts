import { type AudioPlayer, type AudioStatus, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { Sound, SoundPlayer } from '../PhoneServices';

class PhoneSound implements Sound {
  private onEnd: ((succeeded: boolean) => void) | undefined;
  private hasEnded = false;

  constructor(
    private readonly player: AudioPlayer,
    onLoaded: (error?: unknown) => void,
  ) {
    let isLoading = true;
    player.addListener('playbackStatusUpdate', (status: AudioStatus) => {
      const failure = status.error;
      if (isLoading && (status.isLoaded || failure)) {
        isLoading = false;
        onLoaded(failure ?? undefined);
      } else if (status.didJustFinish || failure) {
        this.hasEnded = true;
        this.end(!failure);
      }
    });
  }

  private end(succeeded: boolean): void {
    const { onEnd } = this;
    this.onEnd = undefined;
    onEnd?.(succeeded);
  }

  play(onEnd: (succeeded: boolean) => void): void {
    this.onEnd = onEnd;
    if (this.hasEnded) void this.playAgain();
    else this.player.play();
  }

  /** The player stays at the end of a sound. */
  private async playAgain(): Promise<void> {
    this.hasEnded = false;
    await this.player.seekTo(0);
    this.player.play();
  }

  pause(onPaused?: () => void): void {
    this.player.pause();
    onPaused?.();
  }

  stop(onStopped?: () => void): void {
    this.player.pause();
    void this.player.seekTo(0);
    onStopped?.();
  }

  release(): void {
    this.onEnd = undefined;
    this.player.remove();
  }

  getCurrentTime(callback: (seconds: number) => void): void {
    callback(this.player.currentTime);
  }

  setCurrentTime(seconds: number): void {
    this.hasEnded = false;
    void this.player.seekTo(seconds);
  }

  getDuration(): number {
    return this.player.duration;
  }

  isPlaying(): boolean {
    return this.player.playing;
  }
}

export const phoneSounds: SoundPlayer = {
  setCategory: (category) => void setAudioModeAsync({ playsInSilentMode: category === 'Playback' }),
  createSound: (source, onLoaded) => new PhoneSound(createAudioPlayer({ uri: source }), onLoaded),
};
