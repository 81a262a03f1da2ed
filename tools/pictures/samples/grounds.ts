/*
 * Draws the backgrounds of covers and banners, each paired with the colour for words on it.
 * Helpers build the grounds with hills, letters or orbits, the others are written out in
 * `grounds`, and callers pick one by its `GroundName`. Parts are painted from back to front, so
 * their order decides what covers what.
 */
import { colour } from '../colours.ts';
import { cloud, hills, plain, rounds } from '../scenery.ts';
import { box, circle, stroke, text } from '../shapes.ts';

/** Where a cover or a banner plays: how its ground is drawn, and the colour of words on it. */
interface Ground {
  /** `focus` is where the main thing stands, from left to right. */
  draw: (width: number, height: number, focus?: number) => string;
  ink: string;
}

/** Places that are spread evenly without lying in rows, as many as fit. */
const scatter = (width: number, height: number, room: number, draw: (x: number, y: number, index: number) => string) =>
  Array.from({ length: Math.round((width * height) / room) }, (_, index) => {
    // The fractional parts of these multiples jump about: at a width of 345, x begins with 260,
    // 176, 91. Nothing is random, so the places come out the same each time, and the two differing
    // steps keep them off a single diagonal.
    const place = (step: number, length: number) => Math.round((((index + 1) * step) % 1) * length);
    return draw(place(0.7549, width), place(0.5698, height), index);
  }).join('');

/**
 * Stars keep to the upper 60 per cent. The room for each grows with the width, so wide banners
 * don't fill up: 7 stars at 105 by 140, 12 at 345 by 156.
 */
const stars = (width: number, height: number) =>
  scatter(width, height * 0.6, 700 + width * 6, (x, y, index) => circle(x, y, 0.8 + (index % 3) * 0.3, '#FFE9A8'));

const confetti = (width: number, height: number, inks: string[]) =>
  scatter(width, height, 800, (x, y, index) => {
    const ink = inks[index % inks.length]!;
    return index % 2
      ? circle(x, y, 2, ink)
      : `<g transform="translate(${x} ${y}) rotate(${index * 40})">${box(0, 0, 4.5, 2, 1, ink)}</g>`;
  });

const WAVE = 16;
/**
 * Each arc is 16 wide, and the row starts 8 left of the edge. `repeat` drops the fraction, but the
 * two extra arcs still carry it past the right edge: at 105, 8 arcs end at 120.
 */
const waves = (width: number, height: number, top: number, ink: string) =>
  `<path d="M${-WAVE / 2} ${height * top}${`q${WAVE / 2} -7 ${WAVE} 0`.repeat(width / WAVE + 2)}V${height}H${-WAVE / 2}Z" fill="${ink}"/>`;

/**
 * Taken from the shorter side, so flat banners get lower hills: 44.1 for a book of 105 by 140,
 * 37.8 at 345 by 90.
 */
const riseOf = (width: number, height: number) => Math.min(width, height) * 0.42;

/**
 * `more` comes between sky and hills, so the hills cover whatever of it reaches down to them.
 */
const withHills = (sky: string, back: string, front: string, ink: string, more: Ground['draw'] = () => ''): Ground => ({
  draw: (width, height, focus = width / 2) =>
    plain(width, height, sky) + more(width, height, focus) + hills(width, height, riseOf(width, height), back, front),
  ink,
});

const withLetters = (sky: string, pattern: string, ink: string): Ground => ({
  draw: (width, height) =>
    plain(width, height, sky) +
    scatter(width, height + 14, 1500, (x, y, index) => text('aekbmstg'[index % 8]!, x, y + 8, 26, pattern)),
  ink,
});

const withOrbits = (sky: string, orbits: string, ink: string): Ground => ({
  // Callers that give no `focus`, such as `cover`, get the orbits around the middle.
  draw: (width, height, focus = width / 2) =>
    plain(width, height, sky) +
    [34, 50, 68]
      .map(
        (r) =>
          `<circle cx="${focus}" cy="${height * 0.66}" r="${r}" fill="none" stroke="${orbits}" stroke-width="1.500"/>`,
      )
      .join('') +
    stars(width, height),
  ink,
});

/**
 * `satisfies` checks each entry but keeps the names of the keys; annotated as a record of strings,
 * `GroundName` would accept any string.
 */
export const grounds = {
  night: withHills('#2C3B7D', '#3D4F9C', '#212E66', '#FFF1C2', stars),
  meadow: withHills(
    '#D6F1FF',
    '#A5DC93',
    '#74C568',
    '#1D5B38',
    (width, height) => cloud(width - 30, height * 0.3, 22) + cloud(4, height * 0.38, 17),
  ),
  dawn: withHills('#FFE3B5', '#FFBF7C', '#F59A5C', '#7C3B10', (_width, height, focus = 0) =>
    circle(focus, height * 0.6, 30, '#FFF3D6'),
  ),
  forest: withHills('#CDEBC5', '#6DB27A', '#3F8A5B', '#14492F', (width, height) =>
    rounds(width, height, colour.white, 0.35),
  ),
  snow: withHills('#BFE0F7', '#EAF6FF', '#FFFFFF', '#1F4E7A', (width, height) =>
    confetti(width, height * 0.6, [colour.white]),
  ),
  paper: withHills('#FBF2DC', '#DCD6C0', '#BFC6B4', '#4A3B2A', (width, height) =>
    circle(width * 0.82, height * 0.4, 7, '#E8694A', 0.85),
  ),
  sea: {
    draw: (width, height) =>
      plain(width, height, '#C6EDFF') +
      circle(width * 0.86, height * 0.42, 8, '#FFE48A') +
      waves(width, height, 0.66, '#63C3EE') +
      waves(width, height, 0.82, '#3AA2DC'),
    ink: '#0F4C7A',
  },
  party: {
    // The disc goes over the confetti, which leaves a calm place behind the main thing.
    draw: (width, height, focus = width / 2) =>
      plain(width, height, '#FFD94F') +
      confetti(width, height, ['#FF8A5C', '#5CC2F2', colour.white, '#FF8FB1']) +
      circle(focus, height, Math.min(width, height) * 0.56, '#FFE990'),
    ink: '#7A4300',
  },
  letters: withLetters('#8673F2', '#9584F6', colour.white),
  space: withOrbits('#14616E', '#2C8490', colour.white),
  stage: {
    draw: (width, height) =>
      plain(width, height, '#F8735F') +
      [0, 7, 14, 21, 28]
        .map((line) => {
          // Five curves, each 7 below the last. They begin and end 4 outside the picture, so their
          // ends don't show.
          const [start, top, end] = [0.55, 0.45, 0.58].map((share) => height * share + line);
          return stroke(
            `M-4 ${start}Q${width * 0.3} ${top} ${width * 0.6} ${end}T${width + 4} ${start}`,
            '#FF9483',
            1.4,
          );
        })
        .join(''),
    ink: colour.white,
  },
  bamboo: {
    draw: (width, height) =>
      plain(width, height, '#EAF3CF') +
      [6, width - 11]
        .map(
          (x) =>
            box(x, 0, 5, height, 0, '#A9CF7C') +
            [0.22, 0.5, 0.78].map((y) => box(x - 0.8, height * y, 6.6, 1.8, 0.9, '#84B457')).join(''),
        )
        .join('') +
      `<ellipse cx="${width / 2}" cy="${height * 1.02}" rx="${width * 0.62}" ry="${height * 0.2}" fill="#C7E09C"/>`,
    ink: '#3F5A1C',
  },
  wall: {
    // One tooth of the wall takes 12: 6 for itself and 6 for the gap. The extra one makes up for
    // the fraction that `repeat` drops, so a width of 105 gets 9 teeth, 108 wide.
    draw: (width, height, focus = width / 2) =>
      plain(width, height, '#F7D9A0') +
      circle(focus, height * 0.62, 33, '#FCE9C4') +
      `<path d="M0 ${height * 0.84}${'v-6h6v6h6'.repeat(width / 12 + 1)}V${height}H0Z" fill="#C98449"/>` +
      stroke(`M0 ${height * 0.93}H${width}`, '#B06F37', 1.5),
    ink: '#7A3A12',
  },
  dusk: withHills('#DAD6FA', '#ABA3EC', '#8277D6', '#3A2E86', stars),
  lilac: withLetters('#DDD6FF', '#CEC4FD', '#4A38B5'),
  sky: withOrbits('#CFEFF1', '#A3DCE0', '#0E5966'),
} satisfies Record<string, Ground>;

/** The phone's clock is dark: below it, a dark ground gives its place to a light one. */
export const lightGrounds: Partial<Record<GroundName, GroundName>> = { night: 'dusk', letters: 'lilac', space: 'sky' };

export type GroundName = keyof typeof grounds;
