import { colour } from './colours.ts';
import { box, circle, stroke, text } from './shapes.ts';

/** The app's mark: the friendly face that looks out of every device. */
export function mark(x: number, y: number, size: number): string {
  return (
    `<g transform="translate(${x} ${y}) scale(${size / 40})">` +
    box(0, 0, 40, 40, 13, colour.yellow) +
    `<path d="M40 22V27A13 13 0 0 1 27 40H13A13 13 0 0 1 0 27V22A20 16 0 0 0 40 22Z" fill="${colour.accent}" fill-opacity=".35"/>` +
    circle(13.5, 17, 3.4, colour.title) +
    circle(26.5, 17, 3.4, colour.title) +
    stroke('M13 25.500Q20 32.500 27 25.500', colour.title, 3.4) +
    '</g>'
  );
}

const letterStrokes =
  'M2.500 3L12 27L21.500 3' +
  'M27.500 18.500H45A8.800 8.800 0 1 0 42.300 24.900' +
  'M53.500 2.500V27' +
  'M62 2.500V27M74 10.500L62.500 19.500M66.500 17L75 27' +
  'M80 18.500A8.800 8.800 0 1 0 97.600 18.500A8.800 8.800 0 1 0 80 18.500Z';

/** The name, drawn 100 units wide and 30 high and scaled to the width. */
export function wordmark(x: number, y: number, width: number, ink: string): string {
  return `<g transform="translate(${x} ${y}) scale(${width / 100})">${stroke(letterStrokes, ink, 4.8)}</g>`;
}

/** Mark and name side by side, centred in height; a slogan may stand below the name. */
export function lockup(x: number, y: number, height: number, ink: string, slogan?: string): string {
  const wordWidth = height * 1.9;
  const wordX = x + height * 1.22;
  if (!slogan) return mark(x, y, height) + wordmark(wordX, y + height * 0.215, wordWidth, ink);
  return (
    mark(x, y, height) +
    wordmark(wordX, y + height * 0.03, wordWidth * 0.92, ink) +
    text(slogan, wordX, y + height * 0.95, height * 0.27, ink, 'text-anchor="start"')
  );
}

/** The app's coin. */
export function coin(x: number, y: number, size: number): string {
  return (
    `<g transform="translate(${x} ${y}) scale(${size / 40})">` +
    circle(20, 20, 19.5, '#F5A400') +
    circle(20, 19, 18, colour.yellow) +
    `<circle cx="20" cy="19" r="13.500" fill="#FFE683" stroke="#F5A400" stroke-width="1.600"/>` +
    stroke('M14.500 13L20 26L25.500 13', '#E08A00', 4) +
    '</g>'
  );
}

export const slogan = '陪孩子听见世界';
