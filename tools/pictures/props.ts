import { colour } from './colours.ts';
import { box, circle } from './shapes.ts';

/** A phone, 53 wide and 100 high; `content` is drawn on its screen, around its middle. */
export function phone(x: number, y: number, height: number, content = ''): string {
  return (
    `<g transform="translate(${x} ${y}) scale(${height / 100})">` +
    box(0, 0, 53, 100, 11, colour.title) +
    box(4, 4, 45, 92, 7.5, colour.white) +
    box(19, 7.5, 15, 3, 1.5, colour.split) +
    `<g transform="translate(26.500 50)">${content}</g></g>`
  );
}

/** A SIM card, as wide as it is high. */
export const simCard = (x: number, y: number, size: number): string =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">` +
  `<path d="M26 4H60L86 30V86Q86 96 76 96H26Q16 96 16 86V14Q16 4 26 4Z" fill="${colour.white}" stroke="${colour.violet}" stroke-width="4"/>` +
  box(31, 44, 40, 36, 7, colour.yellow) +
  `<path d="M31 56H44V80M71 68H57V44M44 62H57" fill="none" stroke="${colour.white}" stroke-width="3"/></g>`;

/** Radio waves that leave a point; `at` from 0 to 1 lets them travel outwards in a loop. */
export function ripples(x: number, y: number, from: number, to: number, ink: string, at = 0.5, count = 3): string {
  return Array.from({ length: count }, (_, index) => {
    const way = (at + index / count) % 1;
    const strength = Math.sin(way * Math.PI);
    return `<circle cx="${x}" cy="${y}" r="${(from + (to - from) * way).toFixed(2)}" fill="none" stroke="${ink}" stroke-width="2.500" stroke-opacity="${(strength * 0.8).toFixed(3)}"/>`;
  }).join('');
}

/** Dots that wander from left to right. */
export function travellingDots(x: number, y: number, width: number, ink: string, at = 0.5, count = 4): string {
  return Array.from({ length: count }, (_, index) => {
    const way = (at + index / count) % 1;
    const strength = Math.sin(way * Math.PI);
    return circle(
      Number((x + width * way).toFixed(2)),
      y,
      Number((2 + 3 * strength).toFixed(2)),
      ink,
      Number(strength.toFixed(3)),
    );
  }).join('');
}

const paperInks = [colour.warning, colour.blue, colour.yellow, colour.green, colour.violet];

/** Bits of paper that rise, spread and fall again behind something. */
export function confetti(x: number, y: number, spread: number, at: number): string {
  return Array.from({ length: 16 }, (_, index) => {
    const way = (at + (index % 4) / 4) % 1;
    const angle = (index / 16) * Math.PI * 2 + 0.3;
    const distance = spread * (0.35 + 0.65 * way);
    const px = x + Math.cos(angle) * distance * 1.35;
    const py = y + Math.sin(angle) * distance * 0.8 + way * way * 12;
    const ink = paperInks[index % paperInks.length] as string;
    const strength = Math.min(1, Math.sin(way * Math.PI) * 1.6).toFixed(2);
    const shape = index % 2 ? circle(0, 0, 3.2, ink) : box(-2.5, -4, 5, 8, 1.2, ink);
    return `<g transform="translate(${px.toFixed(1)} ${py.toFixed(1)}) rotate(${Math.round(index * 40 + way * 180)})" opacity="${strength}">${shape}</g>`;
  }).join('');
}

/** The ground of the pictures that fill the head of the pairing pages (345 by 200). */
export function stage(ground = '#FFF8DE', hill = '#FFECB0'): string {
  return (
    `<rect width="345" height="200" fill="${ground}"/>` +
    `<path d="M0 172Q86 150 172 166T345 160V200H0Z" fill="${hill}"/>` +
    circle(36, 38, 5, hill) +
    circle(312, 30, 7, hill) +
    circle(288, 58, 3, hill) +
    circle(64, 66, 3, hill)
  );
}

/** The same ground where something went wrong. */
export const sadStage = () => stage('#FFF1EC', '#FFDACD');
