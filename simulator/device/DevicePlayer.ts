import { headStartOf } from '../world/headStart';
import { type Play, type SimulatedTrack, tracks } from '../world/plays';
import { remember, rememberByDevice } from '../world/remember';
import type { World } from '../world/World';

/** In seconds. The simulated day is short: no track takes longer. */
const TRACK_LASTS = 60;
const PAUSE_LASTS = 20;

/** Whoever the devices report to. */
export const reporterOf = remember(() => ({ onChange: () => {} }));

/** What a device plays: its usual stories, until somebody sends it something else. */
export class DevicePlayer {
  /** Where the tracks come from: "temp" was sent to it just now, "plan" is a lesson. */
  channel = 'temp';
  private queue: readonly SimulatedTrack[] = tracks;
  private index: number;
  private seconds = 0;
  private isPaused = false;
  /** The entry of the running track in the play history. */
  private entry: Play | undefined;

  constructor(private readonly world: World) {
    this.index = headStartOf(world) ?? 0;
  }

  get track(): SimulatedTrack {
    return this.queue[this.index % this.queue.length]!;
  }

  get isPlaying(): boolean {
    return !this.isPaused && this.seconds < TRACK_LASTS;
  }

  /** Plays these tracks at once, from this one on, and starts again after the last. */
  play(queue: readonly SimulatedTrack[], index = 0): void {
    if (queue.length === 0) return;
    this.queue = queue;
    this.isPaused = false;
    this.start(index);
  }

  pause(isPaused = true): void {
    this.isPaused = isPaused;
    reporterOf(this.world).onChange();
  }

  next(): void {
    this.start(this.index + 1);
  }

  private start(index: number): void {
    this.index = index;
    this.seconds = 0;
    this.entry = undefined;
    this.note();
    reporterOf(this.world).onChange();
  }

  /** The play history knows a track as soon as it runs. */
  private note(): void {
    if (!this.entry) {
      this.entry = { deviceId: this.world.currentDeviceId, track: this.track, start: Date.now(), duration: 0 };
      this.world.plays.unshift(this.entry);
    }
    this.entry.duration = Math.round((this.track.duration * this.seconds) / TRACK_LASTS);
  }

  passSecond(): void {
    if (this.isPaused) return;
    this.seconds++;
    if (this.seconds <= TRACK_LASTS) this.note();
    if (this.seconds === TRACK_LASTS) reporterOf(this.world).onChange();
    if (this.seconds === TRACK_LASTS + PAUSE_LASTS) this.next();
  }
}

const playersOf = rememberByDevice((world) => new DevicePlayer(world));

/** Of the current device. The others are silent until they are chosen. */
export const playerOf = (world: World): DevicePlayer => playersOf(world, world.currentDeviceId);
