import { isMoving, type Picture, type PictureTable } from './picture.ts';

export const folder = 'app/resources/images';

/**
 * The app asks for pictures by the names that the server and the screens know, such as "x.gif" or
 * "x.jpeg". The files themselves are PNG, or animated WebP where the picture moves.
 */
const stem = (name: string) => name.replace(/\.\w+$/, '');

/** Files hold three pixels for each layout unit; two are enough for soft grounds of whole pages and for what moves. */
export function density(picture: Picture): number {
  return isMoving(picture) || picture.width * picture.height > 180_000 ? 2 : 3;
}

/**
 * No "@3x" in the names: Expo's browser build does not find such files, and Jest neither. Every place in the app
 * gives its picture a size, so the number of pixels doesn't matter.
 */
export function fileName(name: string, picture: Picture): string {
  return `${stem(name)}.${isMoving(picture) ? 'webp' : 'png'}`;
}

export function stillFileName(name: string): string {
  return `${stem(name)}_still.png`;
}

export function indexSource(table: PictureTable): string {
  const names = Object.keys(table).sort();
  const loader = (name: string, file: string) => `  '${name}': () => require('./${file}') as number,`;
  const moving = names.filter((name) => isMoving(table[name] as Picture));
  return [
    '// Written by `npm run pictures`. Each picture is loaded when it is first asked for.',
    'export const images = {',
    ...names.map((name) => loader(name, fileName(name, table[name] as Picture))),
    '};',
    '',
    'export type ImageName = keyof typeof images;',
    '',
    '/** What stands in for a moving picture when the phone asks for reduced motion. */',
    'export const stillImages: Partial<Record<ImageName, () => number>> = {',
    ...moving.map((name) => loader(name, stillFileName(name))),
    '};',
    '',
  ].join('\n');
}
