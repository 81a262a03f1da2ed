/*
 * Compares the picture files on disk with the tables they are drawn from, so a table changed
 * without drawing again fails here. Both folders must hold exactly the expected files, their
 * indexes must match freshly made text, and their total sizes are limited.
 */
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { fileName, folder, indexSource, stillFileName } from './files.ts';
import { isMoving } from './picture.ts';
import { listFiles, sampleFolder, sampleIndex } from './samples/files.ts';
import { samples } from './samples.ts';
import { table } from './table.ts';

const files = readdirSync(folder).filter((file) => !file.endsWith('.ts'));

describe('the pictures of the app', () => {
  it('are those of the table, and the index knows each of them', () => {
    // A moving picture needs two files, the animation and its still.
    const wanted = Object.entries(table).flatMap(([name, picture]) =>
      isMoving(picture) ? [fileName(name, picture), stillFileName(name)] : [fileName(name, picture)],
    );
    expect(files.sort()).toEqual(wanted.sort());
    expect(readFileSync(`${folder}/index.ts`, 'utf8')).toBe(indexSource(table));
  });

  it('weigh at most 4 MB together', () => {
    const bytes = files.reduce((sum, file) => sum + statSync(`${folder}/${file}`).size, 0);
    expect(bytes).toBeLessThanOrEqual(4 * 1024 * 1024);
  });
});

describe('the pictures of the simulated server', () => {
  // Gives paths relative to the folder, subfolders included, which is the form of the keys from
  // `listFiles`.
  const listFolder = (folder: string, ending: RegExp) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => ending.test(file));

  it('are those of the tables, small, and the index knows each of them', () => {
    const drawn = listFolder(sampleFolder, /webp$/);
    expect(drawn.sort()).toEqual([...listFiles(samples).keys()].sort());
    expect(readFileSync(`${sampleFolder}/index.ts`, 'utf8')).toBe(sampleIndex(samples));
    const bytes = drawn.reduce((sum, file) => sum + statSync(`${sampleFolder}/${file}`).size, 0);
    expect(bytes).toBeLessThanOrEqual(1.5 * 1024 * 1024);
  });

  it('are there for every name that the samples call', () => {
    // Finds only calls with two literal texts in single quotes; names put together at run time are
    // not checked.
    const calls = listFolder('simulator', /\.tsx?$/).flatMap((file) => [
      ...readFileSync(`simulator/${file}`, 'utf8').matchAll(/samplePicture\('([\w-]+)', '([^']+)'\)/g),
    ]);
    // Compares the calls themselves with an empty list, so a failure prints each call that lacks a
    // picture.
    expect(calls.filter(([, kind = '', name = '']) => !samples[kind]?.[name]).map(([call]) => call)).toEqual([]);
  });
});
