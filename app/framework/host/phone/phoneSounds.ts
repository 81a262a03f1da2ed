import { type AudioPlayer, type AudioStatus, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';
import type { Sound, SoundPlayer } from '../PhoneServices';

/** Jumps and full buffers stop a sound for moments. */
const LONGEST_HITCH_MS = 500;

let sessionKeeper: AudioPlayer | undefined;

/**
 * On an iPhone the player switches off the sound of the whole app after each of its sounds, and with it what the host
 * records or plays by then. It doesn't as long as one player wants the sound to stay on, which is forgotten when a call
 * keeps the sound from being switched on.
 */
function keepSoundOn(): void {
  sessionKeeper ??= createAudioPlayer(null, { keepAudioSessionActive: true });
  sessionKeeper.play();
  sessionKeeper.pause();
}

/** The host's recorder leaves an iPhone with the earpiece. Android's player is always as it should be. */
function prepareIPhone(): void {
  keepSoundOn();
  setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'doNotMix' }).catch((error: unknown) =>
    Logger.info('The way to play sounds could not be set.', error),
  );
}

class PhoneSound implements Sound {
  private onEnd: ((succeeded: boolean) => void) | undefined;
  private onInterrupted: (() => void) | undefined;
  private hasEnded = false;
  /** Phones also pause a sound by themselves, and let it go on by themselves. */
  private isWanted = false;
  private check: ReturnType<typeof setTimeout> | undefined;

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
      } else if (status.didJustFinish || failure) this.end(!failure);
      else if (status.playing && !this.isWanted) player.pause();
      else if (!status.playing && this.isWanted) this.watch();
    });
  }

  private end(succeeded: boolean): void {
    // An Android player would begin again as soon as it is sent to another place.
    this.rest();
    this.hasEnded = true;
    const { onEnd } = this;
    this.onEnd = undefined;
    onEnd?.(succeeded);
  }

  private rest(): void {
    clearTimeout(this.check);
    this.check = undefined;
    this.isWanted = false;
    this.player.pause();
  }

  /** Reports a silence that lasts. */
  private watch(): void {
    this.check ??= setTimeout(() => {
      this.check = undefined;
      if (this.player.playing) return;
      if (this.player.isBuffering) return this.watch();
      this.rest();
      this.onInterrupted?.();
    }, LONGEST_HITCH_MS);
  }

  play(onEnd: (succeeded: boolean) => void, onInterrupted?: () => void): void {
    this.onEnd = onEnd;
    this.onInterrupted = onInterrupted;
    this.isWanted = true;
    if (Platform.OS === 'ios') prepareIPhone();
    if (this.hasEnded) void this.playAgain();
    else this.begin();
  }

  /** The player stays at the end of a sound. */
  private async playAgain(): Promise<void> {
    this.hasEnded = false;
    await this.player.seekTo(0);
    if (this.isWanted) this.begin();
  }

  private begin(): void {
    this.player.play();
    // During a call Android doesn't let it begin, and says nothing.
    this.watch();
  }

  pause(onPaused?: () => void): void {
    this.rest();
    onPaused?.();
  }

  stop(onStopped?: () => void): void {
    this.rest();
    this.setCurrentTime(0);
    onStopped?.();
  }

  /** Without all three, Android plays it to its end, or keeps it in memory. */
  release(): void {
    this.onEnd = undefined;
    this.rest();
    this.player.remove();
    this.player.release();
  }

  getCurrentTime(callback: (seconds: number) => void): void {
    callback(this.player.currentTime);
  }

  setCurrentTime(seconds: number): void {
    this.hasEnded = false;
    // An iPhone would choose a place near by.
    void this.player.seekTo(seconds, 0, 0);
  }

  getDuration(): number {
    return this.player.duration;
  }

  isPlaying(): boolean {
    return this.player.playing;
  }
}

export const phoneSounds: SoundPlayer = {
  createSound: (source, onLoaded) => new PhoneSound(createAudioPlayer({ uri: source }), onLoaded),
};
