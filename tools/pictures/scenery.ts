/*
 * Builds scenery for larger pictures as strings of SVG elements, which a caller joins in painting
 * order. Sizes and positions follow the width and height passed in, so one scene fits many shapes.
 * A road first passes its points through smoothPath, then paints that one path twice.
 */
import { colour } from './colours.ts';
import { motif } from './icons.ts';
import { circle, stroke } from './shapes.ts';

export function plain(width: number, height: number, ink: string): string {
  return `<rect width="${width}" height="${height}" fill="${ink}"/>`;
}

/** Two soft hills along the lower edge. */
export function hills(width: number, height: number, rise: number, back: string, front: string): string {
  // Share 0 is the top of the rise and 1 the lower edge. With height 190 and rise 74, y(0.4) is
  // 146; a negative share goes above the rise.
  const y = (share: number) => Math.round(height - rise * (1 - share));
  const x = (share: number) => Math.round(width * share);
  const hill = (start: number, first: number, second: number, end: number, ink: string) =>
    `<path d="M0 ${y(start)}C${x(0.3)} ${y(first)} ${x(0.62)} ${y(second)} ${width} ${y(end)}V${height}H0Z" fill="${ink}"/>`;
  return hill(0.4, -0.15, 0.85, 0.12, back) + hill(0.62, 0.98, 0.2, 0.66, front);
}

export function cloud(x: number, y: number, width: number, ink: string = colour.white, opacity = 1): string {
  return `<path transform="translate(${x} ${y}) scale(${width / 60})" d="M12 28A11 11 0 0 1 13 6.500A16 16 0 0 1 43 8A10.500 10.500 0 0 1 48 28Z" fill="${ink}" fill-opacity="${opacity}"/>`;
}

/** Large pale rounds and small dots that keep a plain ground from looking empty. */
export function rounds(width: number, height: number, ink: string = colour.white, opacity = 0.16): string {
  return (
    circle(width * 0.9, height * 0.12, height * 0.42, ink, opacity) +
    circle(width * 0.08, height * 0.86, height * 0.3, ink, opacity) +
    circle(width * 0.62, height * 0.82, height * 0.09, ink, opacity) +
    circle(width * 0.36, height * 0.16, height * 0.05, ink, opacity)
  );
}

export function things(...placed: [name: string, x: number, y: number, size: number][]): string {
  return placed.map(([name, x, y, size]) => motif(name, x, y, size)).join('');
}

function smoothPath(points: [number, number][]): string {
  // Past either end the end point is repeated, so the first and last curves have neighbours too.
  // At least one point is needed.
  const at = (index: number) => points[Math.min(Math.max(index, 0), points.length - 1)] as [number, number];
  const curves = points.slice(1).map((to, index) => {
    const [before, from, after] = [at(index - 1), at(index), at(index + 2)];
    // A sixth of the way between the neighbours gives both curves at a joint the same direction,
    // so the road has no kink.
    const first = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6];
    const second = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6];
    return `C${[...first, ...second, ...to].map((value) => Math.round(value)).join(' ')}`;
  });
  return `M${at(0).join(' ')}${curves.join('')}`;
}

export function road(points: [number, number][], ground: string, middle: string): string {
  const path = smoothPath(points);
  // The wide ground goes first, or it would hide the dashes.
  return (
    stroke(path, ground, 34) +
    `<path d="${path}" fill="none" stroke="${middle}" stroke-width="3.500" stroke-linecap="round" stroke-dasharray="10 13"/>`
  );
}
