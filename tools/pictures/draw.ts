/**
 * Draws every picture of the app from its table, and those that the simulated server sends from theirs, and writes the
 * indexes that they are loaded by.
 *
 *   npm run pictures                                  all of them
 *   npm run pictures -- --only icon_navi              only names and files that contain this text
 *   npm run pictures -- --sheet /tmp/sheet.png        and a contact sheet of what was drawn
 */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { fileName, folder, indexSource, stillFileName } from './files.ts';
import { isMoving, type Picture } from './picture.ts';
import { renderMoving, renderSample, renderStill, renderStillOf } from './render.ts';
import { listFiles, sampleFolder, sampleIndex } from './samples/files.ts';
import { samples } from './samples.ts';
import { drawSheet } from './sheet.ts';
import { table } from './table.ts';

const { values } = parseArgs({ options: { only: { type: 'string' }, sheet: { type: 'string' } } });

mkdirSync(folder, { recursive: true });
const names = Object.keys(table).filter((name) => name.includes(values.only ?? ''));

async function drawOne(name: string, picture: Picture): Promise<void> {
  try {
    if (!isMoving(picture)) {
      writeFileSync(`${folder}/${fileName(name, picture)}`, await renderStill(picture));
      return;
    }
    writeFileSync(`${folder}/${fileName(name, picture)}`, await renderMoving(picture));
    writeFileSync(`${folder}/${stillFileName(name)}`, await renderStillOf(picture));
  } catch (error) {
    throw new Error(`"${name}" could not be drawn.`, { cause: error });
  }
}

for (const name of names) await drawOne(name, table[name] as Picture);

const wanted = new Set(
  Object.entries(table).flatMap(([name, picture]) =>
    isMoving(picture) ? [fileName(name, picture), stillFileName(name)] : [fileName(name, picture)],
  ),
);
for (const file of readdirSync(folder)) {
  if (!file.endsWith('.ts') && !wanted.has(file)) rmSync(`${folder}/${file}`);
}
writeFileSync(`${folder}/index.ts`, indexSource(table));

const sampleFiles = listFiles(samples);
const wantedSamples = [...sampleFiles].filter(([file]) => file.includes(values.only ?? ''));
for (const [file, picture] of wantedSamples) {
  mkdirSync(`${sampleFolder}/${file.split('/')[0]}`, { recursive: true });
  writeFileSync(`${sampleFolder}/${file}`, await renderSample(picture));
}
for (const file of readdirSync(sampleFolder, { recursive: true, encoding: 'utf8' })) {
  if (file.endsWith('.webp') && !sampleFiles.has(file)) rmSync(`${sampleFolder}/${file}`);
}
writeFileSync(`${sampleFolder}/index.ts`, sampleIndex(samples));

if (values.sheet) writeFileSync(values.sheet, await drawSheet(names));
console.log(`${names.length + wantedSamples.length} pictures drawn.`);
