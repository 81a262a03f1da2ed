/*
 * Builds SVG text for toy devices with faces, as strings that a larger picture can take in.
 * `device` looks up a drawing by name; the drawing works in its own square of 100 units, takes its
 * two tones from a look and has `face` fill its screen, and `device` then wraps the result in one
 * group that scales and moves it. Nothing is kept between calls, so equal arguments give equal
 * text. Order inside the strings matters, because SVG paints later shapes over earlier ones.
 */
import { colour } from './colours.ts';

export type Mood = 'happy' | 'asleep' | 'sad' | 'curious' | 'proud';

/**
 * Two tones of one colour. The case is usually painted twice, first in `shade` and then in `body`
 * a little higher, which leaves a darker rim at the foot: in `k1` the shade reaches down to 98 and
 * the body to 94.
 */
interface Look {
  body: string;
  shade: string;
}

/**
 * `satisfies` checks each entry against `Look` but keeps the exact keys, so a new entry joins
 * `LookName` by itself.
 */
export const looks = {
  yellow: { body: '#FFD321', shade: '#F5B800' },
  blue: { body: '#6CC8FF', shade: '#3BA4E8' },
  violet: { body: '#A593FF', shade: '#7F69F0' },
  green: { body: '#72D6A6', shade: '#43B884' },
  orange: { body: '#FF9A73', shade: '#F0703F' },
  white: { body: '#F4F7FA', shade: '#CBD5E0' },
  grey: { body: '#CBD5E0', shade: '#A3B1C0' },
} as const satisfies Record<string, Look>;

export type LookName = keyof typeof looks;

/**
 * Without `fill="none"` SVG would fill open curves such as the smile with black. The round caps
 * reach half the width beyond each end of the path.
 */
const line = (path: string, width: number, stroke = '#fff') =>
  `<path d="${path}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** The face that every device shows on its screen, drawn around its middle. */
export function face(mood: Mood, x: number, y: number, scale: number): string {
  // `dy` counts from the usual eye height, 3 units above the middle: the curious eyes pass -2 and
  // sit at -5.
  const eye = (dx: number, dy = 0, r = 3.6) => `<circle cx="${dx}" cy="${dy - 3}" r="${r}" fill="#fff"/>`;
  const cheeks = '<circle cx="-16" cy="5" r="3" fill="#FF9DB0"/><circle cx="16" cy="5" r="3" fill="#FF9DB0"/>';
  // The strings for all moods are built on each call and one is picked. `Record<Mood, string>`
  // stops the type check when a mood is added without its face.
  const faces: Record<Mood, string> = {
    happy: eye(-9) + eye(9) + line('M-5.5 5.5Q0 11 5.5 5.5', 3) + cheeks,
    asleep: line('M-13 -3Q-9 1 -5 -3M5 -3Q9 1 13 -3', 3) + line('M-3 8.5H3', 3),
    sad: eye(-9) + eye(9) + line('M-5 10Q0 5 5 10', 3),
    curious: eye(-7, -2, 4.2) + eye(11, -2, 4.2) + '<circle cx="2" cy="7.5" r="3" fill="#fff"/>',
    proud: line('M-13 -2Q-9 -7 -5 -2M5 -2Q9 -7 13 -2', 3) + '<path d="M-7 4H7Q6 12 0 12T-7 4Z" fill="#fff"/>' + cheeks,
  };
  // The scale acts before the shift, so x and y are units of the surrounding drawing. In `k1`,
  // with 50, 39 and 1.05, the left happy eye lands at 50 - 9 * 1.05 = 40.55.
  return `<g transform="translate(${x} ${y}) scale(${scale})">${faces[mood]}</g>`;
}

/**
 * The pale highlight starts where the rounded corner ends and stops at 42 % of the width, so the
 * radius has to stay below that share. For `k1` it runs from 21 + 17 = 38 to 21 + 58 * 0.42 =
 * 45.36.
 */
const screen = (x: number, y: number, width: number, height: number, radius: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${colour.title}"/>` +
  `<path d="M${x + radius} ${y + 2.5}H${x + width * 0.42}" stroke="#fff" stroke-opacity=".18" stroke-width="2.4" stroke-linecap="round"/>`;

const round = (x: number, y: number, r: number, fill: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" fill-opacity="${opacity}"/>`;

/**
 * x and y are the middle of the first hole; the others follow row by row, 5 units apart. With 6
 * columns from 37.5, hole 7 falls in column 1 of row 1, at 42.5.
 */
const speakerHoles = (x: number, y: number, columns: number, rows: number, fill: string) =>
  Array.from({ length: columns * rows }, (_, i) =>
    round(x + (i % columns) * 5, y + Math.floor(i / columns) * 5, 1.4, fill),
  ).join('');

/** Every device is drawn in a square of 100 by 100 and stands on its lower edge. */
const drawings = {
  /** Story player with a home key between two volume keys. */
  k1: (look: Look, mood: Mood) =>
    `<path d="M62 12Q64 2 74 4T80 16" fill="none" stroke="${look.shade}" stroke-width="4" stroke-linecap="round"/>` +
    `<rect x="14" y="10" width="72" height="88" rx="24" fill="${look.shade}"/>` +
    `<rect x="14" y="8" width="72" height="86" rx="24" fill="${look.body}"/>` +
    screen(21, 16, 58, 46, 17) +
    face(mood, 50, 39, 1.05) +
    round(50, 77, 8, '#fff') +
    round(50, 77, 3, look.shade) +
    line('M26 77H33M67 77H74M70.500 73.500V80.500', 3),
  /** Learning player: a tall screen over a row of speaker holes. */
  k2: (look: Look, mood: Mood) =>
    `<rect x="18" y="5" width="64" height="93" rx="17" fill="${look.shade}"/>` +
    `<rect x="18" y="2" width="64" height="92" rx="17" fill="${look.body}"/>` +
    screen(24, 9, 52, 64, 12) +
    face(mood, 50, 36, 1) +
    `<rect x="33" y="56" width="34" height="8" rx="4" fill="#fff" fill-opacity=".16"/><rect x="33" y="56" width="19" height="8" rx="4" fill="${colour.yellow}"/>` +
    speakerHoles(37.5, 80, 6, 2, look.shade),
  /** Round story speaker with two ears. */
  y1: (look: Look, mood: Mood) =>
    round(25, 19, 13, look.shade) +
    round(75, 19, 13, look.shade) +
    round(25, 19, 6.5, '#fff', 0.5) +
    round(75, 19, 6.5, '#fff', 0.5) +
    `<ellipse cx="50" cy="57" rx="43" ry="41" fill="${look.shade}"/><ellipse cx="50" cy="54" rx="43" ry="41" fill="${look.body}"/>` +
    `<ellipse cx="50" cy="50" rx="32" ry="26" fill="${colour.title}"/>` +
    face(mood, 50, 50, 1.15) +
    speakerHoles(40, 82, 5, 1, look.shade),
  /** Watch phone. */
  watch: (look: Look, mood: Mood) =>
    `<path d="M31 26L35 3Q36 0 39 0H61Q64 0 65 3L69 26Z" fill="${look.shade}"/><path d="M31 74L35 97Q36 100 39 100H61Q64 100 65 97L69 74Z" fill="${look.shade}"/>` +
    line('M43 8H57M43 92H57', 2.5, look.body) +
    `<rect x="78" y="42" width="8" height="16" rx="3" fill="${look.shade}"/><rect x="18" y="18" width="64" height="64" rx="20" fill="${look.body}"/>` +
    screen(24, 24, 52, 52, 15) +
    face(mood, 50, 49, 1.05),
  /** Portable speaker with a carrying loop; its socket hides behind a rubber plug at the foot. */
  x3: (look: Look, mood: Mood) =>
    `<path d="M32 20V13Q32 2 50 2T68 13V20" fill="none" stroke="${look.shade}" stroke-width="7" stroke-linecap="round"/>` +
    `<rect x="12" y="16" width="76" height="82" rx="30" fill="${look.shade}"/><rect x="12" y="14" width="76" height="79" rx="30" fill="${look.body}"/>` +
    screen(23, 26, 54, 38, 18) +
    face(mood, 50, 45, 0.95) +
    speakerHoles(35, 74, 7, 2, look.shade) +
    `<rect x="41" y="89" width="18" height="7" rx="3.500" fill="#fff" fill-opacity=".75"/>`,
  /** Reading device: looks down on the open book before it. */
  reader: (look: Look, mood: Mood) =>
    `<path d="M44 62H56V84H44Z" fill="${look.shade}"/><rect x="16" y="6" width="68" height="58" rx="24" fill="${look.shade}"/><rect x="16" y="3" width="68" height="58" rx="24" fill="${look.body}"/>` +
    screen(24, 11, 52, 38, 17) +
    face(mood, 50, 30, 0.95) +
    round(50, 55, 2.4, '#fff') +
    `<path d="M50 82Q34 72 8 76V96Q34 92 50 100Q66 92 92 96V76Q66 72 50 82Z" fill="#fff"/><path d="M50 82Q66 72 92 76V96Q66 92 50 100Z" fill="#E3EAF1"/>` +
    line('M17 83Q31 81 41 86M83 83Q69 81 59 86', 2.4, look.body),
} as const;

export type DeviceName = keyof typeof drawings;

export function device(name: DeviceName, lookName: LookName, mood: Mood, x: number, y: number, size: number): string {
  return `<g transform="translate(${x} ${y}) scale(${size / 100})">${drawings[name](looks[lookName], mood)}</g>`;
}
