import { colour } from '../colours.ts';
import { motif } from '../icons.ts';
import { box, text } from '../shapes.ts';
import { type GroundName, grounds } from './grounds.ts';

/** Chinese characters are as wide as they are high, others about half of that. */
export const widthOf = (words: string): number => words.length - 0.4 * words.replace(/[\u2e80-\uffff]/g, '').length;

const LONGEST_LINE = 7;

/** Long titles take two lines: English ones break between words. */
export function breakLines(title: string): string[] {
  if (widthOf(title) <= LONGEST_LINE) return [title];
  const breaks = title.includes(' ')
    ? [...title.matchAll(/ /g)].map(({ index }) => index)
    : Array.from({ length: title.length - 1 }, (_, index) => index + 1);
  const middle = title.length / 2;
  const at = breaks.sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle))[0] ?? middle;
  return [title.slice(0, at).trim(), title.slice(at).trim()];
}

/** A title, as large as its width allows. `y` is its upper edge. */
export function lettering(
  title: string,
  x: number,
  y: number,
  width: number,
  size: number,
  ink: string,
  anchor = 'middle',
): string {
  const lines = breakLines(title);
  const fitting = Math.min(size, width / Math.max(...lines.map(widthOf)), lines.length > 1 ? size * 0.8 : size);
  return lines
    .map((line, index) => text(line, x, y + fitting * (0.88 + index * 1.16), fitting, ink, `text-anchor="${anchor}"`))
    .join('');
}

/** Letters on a toy block. */
const block = (letters: string, x: number, y: number, size: number) =>
  `<g transform="rotate(-6 ${x + size / 2} ${y + size / 2})">` +
  box(x + size * 0.08, y + size * 0.12, size * 0.84, size * 0.84, size * 0.16, '#E89A00') +
  box(x + size * 0.08, y + size * 0.05, size * 0.84, size * 0.84, size * 0.16, colour.yellow) +
  text(
    letters,
    x + size / 2,
    y + size * (letters.length > 2 ? 0.58 : 0.64),
    size * (letters.length > 2 ? 0.34 : 0.5),
    '#7A4300',
  ) +
  '</g>';

/** What stands on a cover: the names of motifs, or letters after a colon. The first one is large. */
export const thing = (name: string, x: number, y: number, size: number): string =>
  name.startsWith(':') ? block(name.slice(1), x, y, size) : motif(name, x, y, size);

/** On books and courses the app puts a label into the upper right corner: their titles begin below it. */
export function cover(width: number, height: number, title: string, things: string[], groundName: GroundName): string {
  const { draw, ink } = grounds[groundName];
  const [main = '', beside] = things;
  const isBook = height > width;
  const size = width * (isBook ? 0.62 : 0.54);
  const x = (width - size) / 2 - (beside ? width * 0.07 : 0);
  const y = height - size - height * (isBook ? 0.045 : 0.08);
  const small = size * 0.5;
  return (
    draw(width, height) +
    lettering(title, width / 2, height * (isBook ? 0.185 : 0.08), width * 0.88, width * 0.19, ink) +
    thing(main, x, y, size) +
    (beside ? thing(beside, Math.min(x + size * 0.86, width * 0.97 - small), y + size * 0.02, small) : '')
  );
}
