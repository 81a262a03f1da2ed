/*
 * Checks that samples don't take each other's files, and builds the source text of the index that
 * loads them.
 */
import type { Samples } from './Sample.ts';

export const sampleFolder = 'simulator/pictures';

/** Several names may share a file, but not two pictures. */
export function listFiles(samples: Record<string, Samples>): Map<string, Samples[string]> {
  const files = new Map<string, Samples[string]>();
  for (const [kind, pictures] of Object.entries(samples)) {
    for (const [name, picture] of Object.entries(pictures)) {
      const file = `${kind}/${picture.file}.webp`;
      const known = files.get(file);
      // Compared by identity: one sample object under two names is fine, but two objects with the
      // same file throw even if they draw alike.
      if (known && known !== picture) throw new Error(`"${name}" would take the file ${file} of another.`);
      files.set(file, picture);
    }
  }
  return files;
}

/**
 * Names go between single quotes as they are, so they must not contain one.
 */
export const sampleIndex = (samples: Record<string, Samples>): string =>
  [
    '// Written by `npm run pictures`. Each picture is loaded when it is first asked for.',
    'export const pictures: Record<string, (() => number) | undefined> = {',
    ...Object.entries(samples).flatMap(([kind, pictures]) =>
      Object.entries(pictures).map(
        ([name, { file }]) => `  '${kind}/${name}': () => require('./${kind}/${file}.webp') as number,`,
      ),
    ),
    '};',
    '',
  ].join('\n');
