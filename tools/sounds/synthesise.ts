/*
 * Turns a list of notes into one mono buffer of samples. Each note is added onto what is already
 * there, so notes may overlap; the echoes follow once all are in, and scaling comes last because
 * only then is the peak known.
 */
import type { Note } from './melodies.ts';

export const sampleRate = 44_100;

const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

function frequency(pitch: string): number {
  // Reads one letter and one digit, and counts from A4: C5 gives -9/12 + 1 = 0.25 octaves, about
  // 523 Hz.
  const [letter = 'A', octave = '4'] = pitch;
  return 440 * 2 ** (((steps[letter] ?? 9) - 9) / 12 + Number(octave) - 4);
}

/** The overtones of a struck wooden bar: share of the loudness, and how much faster each dies away. */
const overtones = [
  { ratio: 1, share: 1, fading: 1 },
  { ratio: 2, share: 0.18, fading: 1.6 },
  { ratio: 3.93, share: 0.22, fading: 3.5 },
  { ratio: 9.2, share: 0.05, fading: 9 },
];

function strike(samples: Float32Array, { pitch, at, length, strength = 1 }: Note): void {
  const start = Math.round(at * sampleRate);
  const base = frequency(pitch);
  // Overtones from 17640 Hz up are dropped, as those beyond half the sample rate would fold back
  // as false tones.
  const audible = overtones.filter(({ ratio }) => base * ratio < sampleRate / 2.5);
  for (let i = 0; i < length * sampleRate && start + i < samples.length; i++) {
    const time = i / sampleRate;
    const attack = Math.min(1, time / 0.004);
    const release = Math.min(1, (length - time) / 0.08);
    let value = 0;
    for (const { ratio, share, fading } of audible) {
      value += share * Math.exp((-5 * fading * time) / length) * Math.sin(2 * Math.PI * base * ratio * time);
    }
    samples[start + i] = (samples[start + i] ?? 0) + value * attack * release * strength;
  }
}

/** A few quiet echoes, as in a small room. */
function addRoom(samples: Float32Array): void {
  for (const [delay, share] of [
    [0.031, 0.16],
    [0.047, 0.13],
    [0.071, 0.1],
    [0.113, 0.07],
  ] as const) {
    const distance = Math.round(delay * sampleRate);
    // Runs backwards so that each echo is taken from samples this pass hasn't changed; forwards,
    // it would echo itself again and again.
    for (let i = samples.length - 1; i >= distance; i--) {
      samples[i] = (samples[i] ?? 0) + (samples[i - distance] ?? 0) * share;
    }
  }
}

export function synthesise(notes: Note[]): Float32Array {
  const seconds = Math.max(...notes.map(({ at, length }) => at + length)) + 0.15;
  const samples = new Float32Array(Math.ceil(seconds * sampleRate));
  for (const note of notes) strike(samples, note);
  addRoom(samples);
  const peak = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  return samples.map((value) => (value / peak) * 0.9);
}
