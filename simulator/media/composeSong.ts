const SAMPLE_RATE = 8000;
const HEADER_BYTES = 44;
const BYTES_PER_SAMPLE = 2;

/** A scale without half steps: whatever follows whatever sounds well. */
const SCALE = [0, 2, 4, 7, 9, 12, 14, 16];
const LOWEST_NOTE = 262;
const NOTES_IN_PHRASE = 12;
const NOTE_SECONDS = 0.45;
const LOUDNESS = 9000;
/** What is left of a tone after one sample. */
const FADING = 0.9988;

/** Always the same numbers for the same seed. */
function createDice(seed: number): (sides: number) => number {
  let state = seed + 1;
  return (sides) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

/** A melody of a few bars, as a music box plays it. */
function composePhrase(seed: number): Int16Array {
  const roll = createDice(seed);
  const noteLength = Math.round(SAMPLE_RATE * NOTE_SECONDS);
  const samples = new Int16Array(noteLength * NOTES_IN_PHRASE);
  let step = 2;
  for (let note = 0; note < NOTES_IN_PHRASE; note++) {
    step = Math.min(SCALE.length - 1, Math.max(0, step + roll(5) - 2));
    // A bar that was struck: each sample follows from the two before it.
    const turn = (2 * Math.PI * LOWEST_NOTE * 2 ** (SCALE[step]! / 12)) / SAMPLE_RATE;
    const swing = 2 * FADING * Math.cos(turn);
    let before = 0;
    let sample = LOUDNESS * Math.sin(turn);
    for (let index = note * noteLength; index < (note + 1) * noteLength; index++) {
      samples[index] = sample;
      const next = swing * sample - FADING * FADING * before;
      before = sample;
      sample = next;
    }
  }
  return samples;
}

/** What stands before the samples in a sound file. */
export function describeWave(bytes: number, sampleRate = SAMPLE_RATE): DataView<ArrayBuffer> {
  const header = new DataView(new ArrayBuffer(HEADER_BYTES));
  const write = (offset: number, text: string) =>
    new TextEncoder().encode(text).forEach((byte, index) => void header.setUint8(offset + index, byte));
  write(0, 'RIFF');
  header.setUint32(4, HEADER_BYTES - 8 + bytes, true);
  write(8, 'WAVEfmt ');
  header.setUint32(16, 16, true);
  header.setUint16(20, 1, true);
  header.setUint16(22, 1, true);
  header.setUint32(24, sampleRate, true);
  header.setUint32(28, sampleRate * BYTES_PER_SAMPLE, true);
  header.setUint16(32, BYTES_PER_SAMPLE, true);
  header.setUint16(34, 8 * BYTES_PER_SAMPLE, true);
  write(36, 'data');
  header.setUint32(40, bytes, true);
  return header;
}

/** A sound file of this length. Each seed has a melody of its own, which returns until the end. */
export function composeSong(seed: number, seconds: number): Blob {
  const phrase = new Uint8Array(composePhrase(seed).buffer as ArrayBuffer);
  const bytes = Math.round(SAMPLE_RATE * seconds) * BYTES_PER_SAMPLE;
  const rounds = Array.from({ length: Math.floor(bytes / phrase.length) }, () => phrase);
  const rest = phrase.subarray(0, bytes % phrase.length);
  return new Blob([describeWave(bytes), ...rounds, rest], { type: 'audio/wav' });
}
