import type { PickedFile, Sound, SoundPlayer } from '@/framework/host';
import type { OuterServices } from '../createSimulator';
import { createTransfer } from '../host/createTransfer';
import type { MemoryFiles } from '../host/MemoryFiles';
import type { SimulatedServer } from '../server/SimulatedServer';

const SOUND_SECONDS = 10;

/** A sound that takes its time but can't be heard. */
class SilentSound implements Sound {
  private seconds = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  play(onEnd: (succeeded: boolean) => void): void {
    this.timer = setTimeout(() => {
      this.timer = undefined;
      onEnd(true);
    }, SOUND_SECONDS * 1000);
  }

  pause(onPaused?: () => void): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    onPaused?.();
  }

  stop(onStopped?: () => void): void {
    this.pause(onStopped);
    this.seconds = 0;
  }

  release(): void {
    this.pause();
  }

  getCurrentTime(callback: (seconds: number) => void): void {
    callback(this.seconds);
  }

  setCurrentTime(seconds: number): void {
    this.seconds = seconds;
  }

  getDuration(): number {
    return SOUND_SECONDS;
  }

  isPlaying(): boolean {
    return this.timer !== undefined;
  }
}

const silentPlayer: SoundPlayer = {
  setCategory: () => {},
  createSound(_source, onLoaded) {
    setTimeout(onLoaded, 0);
    return new SilentSound();
  },
};

const picture: PickedFile = { path: '/photos/1.jpg', size: 120_000, name: '1.jpg', mime: 'image/jpeg' };

/** The phone's services as a test needs them: at once, and without a real screen, camera or speaker. */
export function testServices({ server, files }: { server: SimulatedServer; files: MemoryFiles }): OuterServices {
  let clipboard = '';
  return {
    screen: {
      getWindowSize: () => ({ width: 375, height: 812 }),
      statusBarHeight: 44,
      isIPhoneXS: () => true,
      prefersReducedMotion: () => true,
    },
    transfer: createTransfer(server, files),
    sounds: silentPlayer,
    mediaPicker: {
      openCamera: async () => picture,
      openLibrary: async ({ multiple }) => (multiple ? [picture] : picture),
      cleanTemporaryFiles: async () => {},
    },
    photoAlbum: { requestAccess: async () => true, save: async () => {} },
    permissions: {
      apiLevel: 34,
      check: async () => true,
      request: async (names) => Object.fromEntries(names.map((name) => [name, 'granted'])),
    },
    clipboard: {
      getText: async () => clipboard,
      setText: async (text) => {
        clipboard = text;
      },
    },
    captureView: async () => '/cache/view.png',
    openUrl: async () => {},
  };
}
