/*
 * Lays the page pictures that a tour has saved side by side on labelled sheets. Routes are grouped
 * by entry name, and each group gets one sheet per world, whose name is both the folder the
 * pictures are read from and part of the sheet's file name.
 */
import { existsSync } from 'node:fs';
import sharp from 'sharp';
import { describeWorld, type World } from './Finding.ts';

const COLUMNS = 8;
const GAP = 16;
const LABEL = 24;

const label = (text: string, width: number) =>
  Buffer.from(
    `<svg width="${width}" height="${LABEL}"><text y="16" font-family="sans-serif" font-size="15">${text}</text></svg>`,
  );

async function drawSheet(file: string, world: World, pictures: { routeName: string; file: string }[]): Promise<void> {
  const { width, height } = world;
  // Pictures aren't resized, so cells take the world's own size: at width 320, columns start at
  // 16, 352, 688.
  const left = (index: number) => GAP + (index % COLUMNS) * (width + GAP);
  const top = (index: number) => GAP + Math.floor(index / COLUMNS) * (height + LABEL + GAP);
  // Needs at least one picture. The last one sets the height, and a sheet with fewer than eight is
  // only as wide as its single row.
  const last = pictures.length - 1;
  await sharp({
    create: {
      width: left(Math.min(last, COLUMNS - 1)) + width + GAP,
      height: top(last) + height + LABEL + GAP,
      channels: 3,
      background: '#dae0e6',
    },
  })
    .composite(
      pictures.flatMap((picture, index) => [
        { input: label(picture.routeName, width), left: left(index), top: top(index) },
        { input: picture.file, left: left(index), top: top(index) + LABEL },
      ]),
    )
    .jpeg({ quality: 80 })
    .toFile(file);
}

/** One contact sheet for each area and world: all its pages at a glance. */
export async function drawSheets(folder: string, worlds: World[], routes: Map<string, string>): Promise<void> {
  const areas = Map.groupBy(routes, ([, entryName]) => entryName);
  for (const world of worlds) {
    for (const [entryName, ofArea] of areas) {
      // Routes without a saved picture are left out, and the rest close up.
      const pictures = ofArea
        .map(([routeName]) => ({ routeName, file: `${folder}/${describeWorld(world)}/${routeName}.jpg` }))
        .filter(({ file }) => existsSync(file));
      if (pictures.length > 0) await drawSheet(`${folder}/${entryName}-${describeWorld(world)}.jpg`, world, pictures);
    }
  }
}
