/** One struck note: when it starts and how long until it has died away, in seconds. */
export interface Note {
  pitch: string;
  at: number;
  length: number;
  strength?: number;
}

const run = (pitches: string, start: number, step: number, length = 0.7, strength = 1): Note[] =>
  pitches.split(' ').map((pitch, index) => ({ pitch, at: start + index * step, length, strength }));

const chord = (pitches: string, at: number, length = 1.3, strength = 0.8): Note[] =>
  run(pitches, at, 0.012, length, strength);

/** What a child hears after reading a sentence aloud: the better it was, the richer the melody. */
export const melodies = {
  // A question that waits for the next try, not a failure.
  tryagain: [...run('G4 E4', 0, 0.2), ...run('A4', 0.46, 0, 0.9)],
  good: run('C5 E5 G5', 0, 0.14, 0.9),
  great: run('C5 E5 G5 C6', 0, 0.12, 1),
  excellent: [...run('G4 C5 E5 G5', 0, 0.1), ...chord('C5 E5 C6', 0.46)],
  perfect: [...run('C5 D5 E5 G5 A5', 0, 0.085), ...chord('C5 G5 C6 E6', 0.48, 1.5)],
  unbelievable: [
    ...run('G4 C5 E5 G5', 0, 0.09),
    ...chord('F4 A4 C5 F5', 0.42, 0.6),
    ...chord('G4 B4 D5 G5', 0.66, 0.6),
    ...chord('C5 E5 G5 C6', 0.92, 1.6),
    ...run('E6 G6 C7', 1.06, 0.09, 0.8, 0.35),
  ],
} satisfies Record<string, Note[]>;
