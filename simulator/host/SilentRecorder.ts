import type { Simulation } from './Simulation';

const TICK_MS = 100;
const TICKS_IN_A_SECOND = 1000 / TICK_MS;
const SAMPLES_IN_A_SECOND = 8000;
const HEADER_BYTES = 44;

/** A sound file without a sound: one byte for each sample. */
function createSilence(seconds: number): Blob {
  const samples = Math.round(seconds * SAMPLES_IN_A_SECOND);
  const file = new DataView(new ArrayBuffer(HEADER_BYTES + samples));
  const write = (text: string, at: number) => {
    for (let index = 0; index < text.length; index++) file.setUint8(at + index, text.charCodeAt(index));
  };
  write('RIFF', 0);
  file.setUint32(4, HEADER_BYTES - 8 + samples, true);
  write('WAVEfmt ', 8);
  file.setUint32(16, 16, true);
  file.setUint16(20, 1, true);
  file.setUint16(22, 1, true);
  file.setUint32(24, SAMPLES_IN_A_SECOND, true);
  file.setUint32(28, SAMPLES_IN_A_SECOND, true);
  file.setUint16(32, 1, true);
  file.setUint16(34, 8, true);
  write('data', 36);
  file.setUint32(40, samples, true);
  new Uint8Array(file.buffer, HEADER_BYTES).fill(128);
  return new Blob([file.buffer], { type: 'audio/wav' });
}

/** What a real microphone hears. */
export interface HeardSound {
  /** From 0 to 100; nothing while it isn't open yet. */
  getLevel: () => number | undefined;
  end: (seconds: number) => Promise<Blob>;
}

interface RecorderReports {
  finished: (recording: { path: string; length: number }) => void;
  /** There is no file to write to, or no room for it. */
  failed?: () => void;
  progress?: (seconds: number) => void;
  /** From 0 to 100. */
  volume?: (level: number) => void;
}

/**
 * A microphone in a silent room with somebody who moves his lips: it takes its time and writes a real file. A browser has
 * a microphone that hears something.
 */
export class SilentRecorder {
  private timer: ReturnType<typeof setInterval> | undefined;
  private ticks = 0;
  private path = '';
  private sound: HeardSound | undefined;

  constructor(
    private readonly simulation: Pick<Simulation, 'files' | 'services' | 'permissions'>,
    private readonly reports: RecorderReports,
  ) {}

  start(path: string): void {
    this.stop();
    if (!path.startsWith('/')) return this.reports.failed?.();
    const { permissions } = this.simulation;
    if (permissions.has('microphone')) this.run(path);
    // An iPhone asks now. Who says no is not heard, and nobody tells the app.
    else void permissions.obtain('microphone').then((isAllowed) => isAllowed && this.run(path));
  }

  private run(path: string): void {
    this.path = path;
    this.ticks = 0;
    this.sound = this.simulation.services.openMicrophone?.();
    this.timer = setInterval(() => this.tick(), TICK_MS);
  }

  private tick(): void {
    this.ticks++;
    this.reports.volume?.(this.sound?.getLevel() ?? Math.round(50 + 40 * Math.sin(this.ticks)));
    if (this.ticks % (TICKS_IN_A_SECOND / 2) === 0) this.reports.progress?.(this.seconds);
  }

  private get seconds(): number {
    return this.ticks / TICKS_IN_A_SECOND;
  }

  /** Answers whether something was being recorded. */
  cancel(): boolean {
    const isRunning = this.timer !== undefined;
    clearInterval(this.timer);
    this.timer = undefined;
    void this.sound?.end(0);
    this.sound = undefined;
    return isRunning;
  }

  stop(): void {
    const recording = { path: this.path, length: this.seconds };
    const { sound } = this;
    this.sound = undefined;
    if (!this.cancel()) return;
    const finish = (content: Blob): void => {
      try {
        this.simulation.files.write(recording.path, content);
      } catch {
        return this.reports.failed?.();
      }
      this.reports.finished(recording);
    };
    if (sound) void sound.end(recording.length).then(finish);
    else finish(createSilence(recording.length));
  }
}
