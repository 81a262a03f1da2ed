import { LocalCache } from '../storage/LocalCache';
import type { Microphone, OpenMicrophone, Recording } from './microphones';

interface TakeOptions {
  /** In seconds; the take ends by itself then. */
  longest?: number;
  onProgress?: (seconds: number) => void;
  onVolume?: (level: number) => void;
  onError?: (text?: string) => void;
}

/** A host that says nothing for so long after the end has lost the recording. */
const HOST_ANSWERS_MS = 5000;

const fileName = (path: string): string | undefined => path.split('/').pop();

/** One recording, from the first press to the file. */
export class Take {
  /** Nothing when there is nothing to keep. */
  readonly recording: Promise<Recording | undefined>;
  /** The microphone has said something; until then an iPhone may be asking the user for it. */
  isHeard = false;
  private settle: (recording?: Recording) => void = () => {};
  private open: OpenMicrophone | undefined;
  private isEnding = false;
  private isDropped = false;
  private silence: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly microphone: Microphone,
    private readonly options: TakeOptions,
  ) {
    this.recording = new Promise((resolve) => {
      this.settle = resolve;
    });
  }

  get isRunning(): boolean {
    return this.open !== undefined && !this.isEnding;
  }

  /** Answers whether it records; whoever has let go before it could begin has said nothing. */
  start(path: string): boolean {
    if (this.isEnding) return false;
    this.open = this.microphone.open(path, {
      // An earlier recording may end late.
      onFinished: (recording) => {
        if (!fileName(path) || fileName(recording.path) === fileName(path)) this.finish(recording);
      },
      onProgress: (seconds) => {
        this.noteReport();
        this.options.onProgress?.(seconds);
        if (seconds >= (this.options.longest ?? Number.POSITIVE_INFINITY)) this.stop();
      },
      onVolume: (level) => {
        this.noteReport();
        this.options.onVolume?.(level);
      },
      onError: (text) => {
        if (!this.isDropped) this.options.onError?.(text);
        // After the stop nothing else will come.
        if (this.isEnding) this.close();
        else this.cancel();
      },
    });
    return true;
  }

  /** Ends the take and keeps it. */
  stop(): void {
    if (this.isEnding) return;
    this.isEnding = true;
    if (!this.open) return this.settle();
    this.silence = setTimeout(() => this.giveUp(), this.microphone.answersWithin ?? HOST_ANSWERS_MS);
    this.open.stop();
  }

  cancel(): void {
    this.isDropped = true;
    this.stop();
  }

  /** The host loses a stop that comes before its recorder runs. */
  private noteReport(): void {
    this.isHeard = true;
    if (this.isEnding) this.open?.stop();
  }

  private giveUp(): void {
    if (!this.isDropped) this.options.onError?.();
    this.close();
  }

  private finish(recording: Recording): void {
    if (this.isDropped && recording.path) void LocalCache.deleteFile(recording.path);
    this.close(this.isDropped ? undefined : recording);
  }

  private close(recording?: Recording): void {
    clearTimeout(this.silence);
    this.open?.remove();
    this.isEnding = true;
    this.settle(recording);
  }
}
