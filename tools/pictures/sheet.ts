/*
 * Draws a contact sheet: a grid of finished pictures with their names, returned as one PNG. The
 * pictures are read back from their files, so they must have been written before drawSheet runs; a
 * moving picture is shown by its still file. Each cell becomes a piece of SVG with the PNG
 * embedded, and Resvg renders them all together.
 */
import { readFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { colour } from './colours.ts';
import { fileName, folder, stillFileName } from './files.ts';
import { isMoving, type Picture } from './picture.ts';
import { table } from './table.ts';

const cell = { width: 120, height: 112, picture: 84 };
const columns = 14;

/** White pictures are shown on a dark ground, as in the app. */
async function isLight(file: Buffer): Promise<boolean> {
  const { data } = await sharp(file)
    .resize(24, 24, { fit: 'fill' })
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true });
  // Averages the darkest channel, weighted by alpha, so clear pixels don't count and a strong
  // yellow is not taken for white. A wholly clear picture counts as not light.
  let light = 0;
  let seen = 0;
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3] as number;
    seen += alpha;
    light += alpha * Math.min(data[i] as number, data[i + 1] as number, data[i + 2] as number);
  }
  return seen > 0 && light / seen > 238;
}

async function drawCell(name: string, index: number): Promise<string> {
  const picture = table[name] as Picture;
  const file = readFileSync(`${folder}/${isMoving(picture) ? stillFileName(name) : fileName(name, picture)}`);
  // The tightest limit wins: a 375 by 812 picture shrinks to 84 high, while a tiny one grows by
  // 1.5 at most.
  const scale = Math.min(1.5, 108 / picture.width, cell.picture / picture.height);
  const [width, height] = [picture.width * scale, picture.height * scale];
  const [x, y] = [(index % columns) * cell.width, Math.floor(index / columns) * cell.height];
  const ground = (await isLight(file)) ? colour.body : colour.white;
  return (
    `<rect x="${x + 2}" y="${y + 2}" width="${cell.width - 4}" height="${cell.picture + 8}" rx="8" fill="${ground}"/>` +
    `<image x="${x + (cell.width - width) / 2}" y="${y + 6 + (cell.picture - height) / 2}" width="${width}" height="${height}" href="data:image/png;base64,${file.toString('base64')}"/>` +
    `<text x="${x + cell.width / 2}" y="${y + 106}" font-family="DejaVu Sans" font-size="7" text-anchor="middle" fill="${colour.title}">${name.slice(0, 29)}</text>`
  );
}

export async function drawSheet(names: string[]): Promise<Buffer> {
  // The cells keep the order of the names; one unreadable file fails the whole sheet.
  const cells = await Promise.all(names.map(drawCell));
  const [width, height] = [columns * cell.width, Math.ceil(names.length / columns) * cell.height];
  const sheet = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="${width}" height="${height}" fill="${colour.split}"/>${cells.join('')}</svg>`;
  return Buffer.from(new Resvg(sheet, { font: { loadSystemFonts: true } }).render().asPng());
}
