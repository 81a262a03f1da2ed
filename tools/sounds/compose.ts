/**
 * Plays the melodies into sound files and writes the index that the app loads them by:
 *
 *   npm run sounds
 *
 * It needs ffmpeg (Debian's package of that name), which also measures how loud they are.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { melodies } from './melodies.ts';
import { sampleRate, synthesise } from './synthesise.ts';

const folder = 'app/resources/audio';
/** Loudness (LUFS) that all sounds share. */
const target = -18;

/**
 * The samples arrive on stdin without a header, so format, rate and channel count must be spelled
 * out and match what synthesise returns.
 */
const raw = ['-f', 'f32le', '-ar', String(sampleRate), '-ac', '1', '-i', 'pipe:0'];

/**
 * Answers stderr, since ffmpeg writes its log and measurements there. The whole underlying buffer
 * is sent, so input must not be a view of part of a larger one.
 */
function ffmpeg(args: string[], input?: Float32Array): string {
  const { status, stderr, error } = spawnSync('ffmpeg', ['-hide_banner', '-y', ...args], {
    input: input && Buffer.from(input.buffer),
    encoding: 'utf8',
  });
  if (error) throw new Error('ffmpeg is missing: apt install ffmpeg', { cause: error });
  if (status !== 0) throw new Error(stderr);
  return stderr;
}

function loudness(source: string[], input?: Float32Array): number {
  const report = ffmpeg([...source, '-af', 'ebur128', '-f', 'null', '-'], input);
  // The lookahead picks the last "I:" value, the one for the whole sound, as ebur128 also logs
  // running values before its summary. Without a match the result is NaN.
  return Number(report.match(/I:\s+(-?[\d.]+) LUFS(?![\s\S]*I:\s+-?[\d.]+ LUFS)/)?.[1]);
}

mkdirSync(folder, { recursive: true });
const names = Object.keys(melodies).sort() as (keyof typeof melodies)[];

for (const name of names) {
  const samples = synthesise(melodies[name]);
  // Twenty decibels are a factor of ten in amplitude: a sound measured at -24 needs 6 dB more, so
  // its samples are multiplied by about 2.
  const gain = 10 ** ((target - loudness(raw, samples)) / 20);
  const file = `${folder}/${name}.mp3`;
  const levelled = samples.map((value) => value * gain);
  ffmpeg([...raw, '-codec:a', 'libmp3lame', '-b:a', '96k', '-map_metadata', '-1', file], levelled);
  const peak = levelled.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  console.log(
    `${name}: ${loudness(['-i', file])} LUFS, peak ${(20 * Math.log10(peak)).toFixed(1)} dB, ${(samples.length / sampleRate).toFixed(1)} s`,
  );
}

writeFileSync(
  `${folder}/index.ts`,
  [
    '// Written by `npm run sounds`. Each sound is loaded when it is first asked for.',
    'export const sounds = {',
    ...names.map((name) => `  ${name}: () => require('./${name}.mp3') as number,`),
    '};',
    '',
    'export type SoundName = keyof typeof sounds;',
    '',
  ].join('\n'),
);
