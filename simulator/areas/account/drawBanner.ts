/*
 * Draws a banner as SVG text, with a gradient sky, a circle, two hills and two lines of writing,
 * and returns it as an address through svgAddress.
 */
import { svgAddress } from '@/widgets/books/samplePictures';

const LOOKS = [
  { from: '#FFE08A', to: '#FFB84D', text: '#6B3F00', hill: '#FFF3CF' },
  { from: '#BDE7FF', to: '#7DB8FF', text: '#123E6B', hill: '#E8F6FF' },
] as const;

/** A banner as the maker's editors would draw it. */
export function drawBanner(index: number, title: string, subtitle: string, height = 312): string {
  // The looks alternate with the index: 0 and 2 share one, 1 and 3 the other.
  const { from, to, text, hill } = LOOKS[index % LOOKS.length]!;
  // The hill paths are drawn for a height of 312 and shifted by the difference, so at 412 they
  // move down 100 and still touch the bottom edge. The writing follows the middle: at 312 the
  // title's baseline is at 142 and the subtitle's at 198.
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="690" height="${height}" viewBox="0 0 690 ${height}">` +
    `<defs><linearGradient id="sky" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>` +
    `<rect width="690" height="${height}" fill="url(#sky)"/>` +
    `<circle cx="590" cy="96" r="58" fill="${hill}" fill-opacity=".55"/>` +
    `<g fill="${hill}" transform="translate(0 ${height - 312})">` +
    '<path d="M330 312Q470 190 690 236V312z" fill-opacity=".55"/><path d="M430 312Q560 226 690 270V312z"/></g>' +
    `<g fill="${text}" font-family="PingFang SC, Noto Sans CJK SC, sans-serif">` +
    `<text x="44" y="${height / 2 - 14}" font-size="46" font-weight="700">${title}</text>` +
    `<text x="46" y="${height / 2 + 42}" font-size="26" fill-opacity=".75">${subtitle}</text></g></svg>`;
  return svgAddress(svg);
}
