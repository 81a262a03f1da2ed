import { svgAddress } from '@/widgets/books/samplePictures';

const LOOKS = [
  { from: '#FFE08A', to: '#FFB84D', text: '#6B3F00', hill: '#FFF3CF' },
  { from: '#BDE7FF', to: '#7DB8FF', text: '#123E6B', hill: '#E8F6FF' },
] as const;

/** A banner as the maker's editors would draw it. */
export function drawBanner(index: number, title: string, subtitle: string): string {
  const { from, to, text, hill } = LOOKS[index % LOOKS.length]!;
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="690" height="312" viewBox="0 0 690 312">' +
    `<defs><linearGradient id="sky" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>` +
    '<rect width="690" height="312" fill="url(#sky)"/>' +
    `<g fill="${hill}" fill-opacity=".55"><circle cx="590" cy="96" r="58"/><path d="M330 312Q470 190 690 236V312z"/></g>` +
    `<path d="M430 312Q560 226 690 270V312z" fill="${hill}"/>` +
    `<g fill="${text}" font-family="PingFang SC, Noto Sans CJK SC, sans-serif">` +
    `<text x="44" y="142" font-size="46" font-weight="700">${title}</text>` +
    `<text x="46" y="198" font-size="26" fill-opacity=".75">${subtitle}</text></g></svg>`;
  return svgAddress(svg);
}
