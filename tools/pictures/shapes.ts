import { colour, hex, type Ink, type Tone, type ToneName, tones } from './colours.ts';
import { motif, sign } from './icons.ts';
import { type Still, still } from './picture.ts';

/** Something that can stand in an illustration: the name of a motif, or a drawing of one's own. */
type Thing = string | ((x: number, y: number, size: number) => string);

export function place(thing: Thing, x: number, y: number, size: number): string {
  return typeof thing === 'string' ? motif(thing, x, y, size) : thing(x, y, size);
}

/** A line sign. Small ones take the bold cut, so that all lines look equally strong. */
export function glyph(name: string, size: number, ink: Ink = 'body'): Still {
  const isCut = /-(fill|bold|duotone)$/.test(name);
  const cut = isCut || size > 20 ? name : `${name}-bold`;
  return still(size, size, () => sign(cut, 0, 0, size, hex(ink)));
}

export type Direction = 'left' | 'right' | 'up' | 'down';

export function chevronPath(direction: Direction, x: number, y: number, width: number, height: number): string {
  const [left, right, top, bottom] = [x, x + width, y, y + height];
  const [middleX, middleY] = [x + width / 2, y + height / 2];
  const points = {
    left: [right, top, left, middleY, right, bottom],
    right: [left, top, right, middleY, left, bottom],
    up: [left, bottom, middleX, top, right, bottom],
    down: [left, top, middleX, bottom, right, top],
  }[direction];
  return `M${points[0]} ${points[1]}L${points[2]} ${points[3]}L${points[4]} ${points[5]}`;
}

export function stroke(path: string, ink: string, width: number): string {
  return `<path d="${path}" fill="none" stroke="${ink}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
}

/** An open arrow that fills its picture from edge to edge. */
export function chevron(
  direction: Direction,
  width: number,
  height: number,
  ink: Ink = 'subtitle',
  weight = 1.75,
): Still {
  return still(width, height, () =>
    stroke(chevronPath(direction, weight / 2, weight / 2, width - weight, height - weight), hex(ink), weight),
  );
}

/** An open arrow in the middle of a larger square. */
export function chevronIn(size: number, direction: Direction, ink: Ink = 'subtitle'): Still {
  const [long, short] = [size * 0.62, size * 0.31];
  const [width, height] = direction === 'left' || direction === 'right' ? [short, long] : [long, short];
  return still(size, size, () =>
    stroke(
      chevronPath(direction, (size - width) / 2, (size - height) / 2, width, height),
      hex(ink),
      Math.max(1.5, size / 12),
    ),
  );
}

export function circle(x: number, y: number, radius: number, fill: string, opacity = 1): string {
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" fill-opacity="${opacity}"/>`;
}

export function box(x: number, y: number, width: number, height: number, radius: number, fill: string): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
}

/** A round button or badge: a sign on a full disc. */
export function disc(name: string, size: number, ground: Ink = 'yellow', ink: Ink = 'white', share = 0.58): Still {
  const inner = size * share;
  return still(
    size,
    size,
    () =>
      circle(size / 2, size / 2, size / 2, hex(ground)) +
      sign(name, (size - inner) / 2, (size - inner) / 2, inner, hex(ink)),
  );
}

/** A round button on a see-through dark ground, for use over pictures. */
export function shadeDisc(name: string, size: number, share = 0.55): Still {
  const inner = size * share;
  return still(
    size,
    size,
    () =>
      circle(size / 2, size / 2, size / 2, colour.title, 0.45) +
      sign(name, (size - inner) / 2, (size - inner) / 2, inner, colour.white),
  );
}

/** The picture of a function or a place in the app: a white sign on a soft square. */
export function tile(name: string, ground: Ink, size = 44): Still {
  const inner = size * 0.6;
  return still(
    size,
    size,
    () =>
      box(0, 0, size, size, size * 0.32, hex(ground)) +
      sign(name, (size - inner) / 2, (size - inner) / 2, inner, colour.white),
  );
}

/** A coloured motif alone. */
export function emblem(thing: Thing, size: number): Still {
  return still(size, size, () => place(thing, 0, 0, size));
}

const ring = (x: number, y: number, radius: number, ink: string, weight: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${ink}" stroke-width="${weight}"/>`;

/** The ground of every illustration, drawn in a box of 150 by 100 units. */
export function ground(tone: Tone): string {
  const plus = (x: number, y: number, arm: number) =>
    stroke(`M${x - arm} ${y}H${x + arm}M${x} ${y - arm}V${y + arm}`, tone.detail, 2);
  return (
    `<path d="M20 58C14 34 36 30 48 20C62 8 86 6 101 16C113 24 135 26 136 50C137 74 121 85 98 88C74 91 28 92 20 58Z" fill="${tone.ground}"/>` +
    ring(23, 27, 3.4, tone.detail, 2) +
    plus(128, 17, 3.2) +
    circle(12, 66, 2.4, tone.detail) +
    circle(142, 62, 2, tone.detail) +
    circle(112, 10, 1.7, tone.detail) +
    plus(31, 88, 2.4)
  );
}

interface SceneParts {
  /** What the picture is about. */
  main: Thing;
  /** A smaller thing before it, at the lower right. */
  beside?: Thing;
  /** A sign in a small disc at the upper right: what happened. */
  mark?: string;
  tone?: ToneName;
}

const floor = (x: number, y: number, width: number, ink: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${width / 13}" fill="${ink}"/>`;

export function sceneBody({ main, beside, mark, tone = 'yellow' }: SceneParts): string {
  const ink = tones[tone];
  const mainX = beside ? 45 : 49;
  return (
    ground(ink) +
    floor(mainX + 26, 80, 54, ink.detail) +
    place(main, mainX, 27, 52) +
    (beside ? place(beside, 85, 54, 28) : '') +
    (mark
      ? circle(mainX + 50, 30, 10.5, colour.white) +
        circle(mainX + 50, 30, 8.5, ink.strong) +
        sign(mark, mainX + 44, 24, 12, colour.white)
      : '')
  );
}

/** An illustration: things on the pale ground, centred in a picture of any shape. */
export function scene(width: number, height: number, parts: SceneParts): Still {
  return still(width, height, () => centred(width, height, sceneBody(parts)));
}

/** Fits a drawing of 150 by 100 units into the middle of a picture. */
export function centred(width: number, height: number, body: string): string {
  const scale = Math.min(width / 150, height / 100);
  return `<g transform="translate(${(width - 150 * scale) / 2} ${(height - 100 * scale) / 2}) scale(${scale})">${body}</g>`;
}

/** Lettering. The first font is the one that the tool loads. */
export function text(words: string, x: number, y: number, size: number, ink: string, more = ''): string {
  return `<text x="${x}" y="${y}" font-family="Noto Sans CJK SC" font-weight="700" font-size="${size}" fill="${ink}" ${more || 'text-anchor="middle"'}>${words}</text>`;
}
