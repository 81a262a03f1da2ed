/*
 * Draws a text on a rounded, coloured square as SVG and returns it as an address made by
 * svgAddress.
 */
import { svgAddress } from '@/widgets/books/samplePictures';

const COLORS = [
  ['#FFE9C7', '#F08A24'],
  ['#D6F0FF', '#2F8FCB'],
  ['#DDF5DC', '#3E9B4F'],
  ['#EADFFB', '#8059C4'],
  ['#FFDDE3', '#D1506C'],
] as const;

/** The picture of a study card: its letters, large. */
export function drawCard(text: string, index: number): string {
  // The five pairs of colours repeat: index 7 takes the third, since 7 % 5 = 2.
  const [ground, ink] = COLORS[index % COLORS.length]!;
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="160" height="160">' +
    `<rect width="160" height="160" rx="24" fill="${ground}"/>` +
    `<text x="80" y="${text.length > 2 ? 98 : 106}" font-family="sans-serif" font-weight="700" text-anchor="middle" ` +
    `font-size="${text.length > 2 ? 52 : 76}" fill="${ink}">${text}</text></svg>`;
  return svgAddress(svg);
}
