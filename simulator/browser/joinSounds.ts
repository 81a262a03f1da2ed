import { describeWave } from '../media/composeSong';

const SAMPLE_RATE = 16_000;
const LOUDEST = 32_767;

/** The samples of anything that the browser can play, from -1 to 1. */
async function decode(sound: Blob): Promise<Float32Array> {
  const decoder = new OfflineAudioContext(1, 1, SAMPLE_RATE);
  return (await decoder.decodeAudioData(await sound.arrayBuffer())).getChannelData(0);
}

/** One sound made of several. When it shall be longer, it begins with silence. */
export async function joinSounds(sounds: Blob[], seconds?: number): Promise<Blob> {
  const parts = await Promise.all(sounds.map(decode));
  const length = parts.reduce((sum, part) => sum + part.length, 0);
  const samples = new Int16Array(seconds === undefined ? length : Math.round(seconds * SAMPLE_RATE));
  let place = samples.length - length;
  for (const part of parts) {
    for (const sample of part) {
      if (place >= 0) samples[place] = Math.max(-1, Math.min(1, sample)) * LOUDEST;
      place += 1;
    }
  }
  return new Blob([describeWave(samples.byteLength, SAMPLE_RATE), samples], { type: 'audio/wav' });
}
