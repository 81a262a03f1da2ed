/*
 * Stands in for what a phone offers, so that tests run without one: a fixed window, a clipboard in
 * memory, one ready picture, and sounds that only run a timer. Sounds add themselves to one set
 * while they play, and wishes to keep the screen on go into another. Both sets belong to the
 * module, not to a simulator, so the counting and interrupting functions reach whatever was
 * started in the same test file.
 */
import type { PickedFile, Sound, SoundPlayer } from '@/framework/host';
import type { Around, OuterServices } from '../createSimulator';
import { createTransfer } from '../host/createTransfer';
import { screenOf } from '../host/screenOf';
import { changeAppState } from './appState';

const SOUND_SECONDS = 10;

const playing = new Set<SilentSound>();

/** Earphones are pulled out, or a call comes in. */
export const interruptSounds = (): void => {
  // Interrupting takes the sound out of the set during the loop; a Set allows that without
  // skipping the rest.
  for (const sound of playing) sound.interrupt();
};

export const countSounds = (): number => playing.size;

const wishes = new Set<object>();

/** How many want the screen to stay on. */
export const countAwake = (): number => wishes.size;

function stayOn(): () => void {
  // A new object for each call, so two wishes count as two and each is withdrawn on its own.
  const wish = {};
  wishes.add(wish);
  return () => void wishes.delete(wish);
}

/** A sound that takes its time but can't be heard. */
class SilentSound implements Sound {
  /** Where it was when it last began to play, or stopped. */
  private seconds = 0;
  private startedAt = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private onEnd: (succeeded: boolean) => void = () => {};
  private onInterrupted: (() => void) | undefined;

  private get position(): number {
    // A sound started at 4 seconds stands at 6.5 after 2500 ms.
    return this.timer ? this.seconds + (Date.now() - this.startedAt) / 1000 : this.seconds;
  }

  play(onEnd: (succeeded: boolean) => void, onInterrupted?: () => void): void {
    this.onEnd = onEnd;
    this.onInterrupted = onInterrupted;
    playing.add(this);
    if (this.seconds >= SOUND_SECONDS) this.seconds = 0;
    this.startedAt = Date.now();
    // Only the rest is waited for: from 4 seconds on, 6000 ms.
    this.timer = setTimeout(
      () => {
        // Pausing first means that whoever hears of the end finds the sound no longer playing.
        this.pause();
        this.onEnd(true);
      },
      (SOUND_SECONDS - this.seconds) * 1000,
    );
  }

  interrupt(): void {
    this.pause(this.onInterrupted);
  }

  pause(onPaused?: () => void): void {
    playing.delete(this);
    // Must come before the timer is cleared, as the position counts the time since the start only
    // while there is one.
    this.seconds = this.position;
    clearTimeout(this.timer);
    this.timer = undefined;
    onPaused?.();
  }

  stop(onStopped?: () => void): void {
    this.pause(onStopped);
    // After the pause, which would otherwise store the place reached.
    this.seconds = 0;
  }

  release(): void {
    this.pause();
  }

  getCurrentTime(callback: (seconds: number) => void): void {
    callback(this.position);
  }

  setCurrentTime(seconds: number): void {
    // Asked before the pause, which clears the timer that tells. Playing again sets a timer that
    // fits the new place.
    const isPlaying = this.isPlaying();
    this.pause();
    this.seconds = seconds;
    if (isPlaying) this.play(this.onEnd, this.onInterrupted);
  }

  getDuration(): number {
    return SOUND_SECONDS;
  }

  isPlaying(): boolean {
    return this.timer !== undefined;
  }
}

const createSilentPlayer = (files: Around['files']): SoundPlayer => ({
  createSound(source, onLoaded) {
    const isThere = !source.startsWith('file:') || files.open(source);
    // Told in a later task, when the caller already holds the sound. Only addresses with "file:"
    // are looked up.
    setTimeout(() => onLoaded(isThere ? undefined : `There is no file ${source}.`), 0);
    return new SilentSound();
  },
});

const picture: PickedFile = { path: 'file:///photos/1.jpg', size: 120_000, name: '1.jpg', mime: 'image/jpeg' };

/** The phone's services as a test needs them: at once, and without a real screen, camera or speaker. */
export function testServices({ platform, server, files }: Around): OuterServices {
  let clipboard = '';
  return {
    screen: screenOf(platform, {
      getWindowSize: () => ({ width: 375, height: 812 }),
      prefersReducedMotion: () => true,
      stayOn,
    }),
    transfer: createTransfer(server, files),
    sounds: createSilentPlayer(files),
    mediaPicker: {
      openCamera: async () => picture,
      openLibrary: async ({ multiple }) => (multiple ? [picture] : picture),
      cleanTemporaryFiles: async () => {},
    },
    photoAlbum: { requestAccess: async () => true, save: async () => {} },
    tellAppState: changeAppState,
    clipboard: {
      getText: async () => clipboard,
      setText: async (text) => {
        clipboard = text;
      },
    },
    captureView: async () => '/cache/view.png',
  };
}
