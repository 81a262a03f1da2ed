import { svgAddress } from '@/widgets/books/samplePictures';
/** An entrance's sign as the maker's editors would draw it: white lines on a coloured ground. */
export function drawEntrance(color: string, path: string): string {
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="132" height="132" viewBox="0 0 44 44">' +
    `<rect width="44" height="44" rx="14" fill="${color}"/>` +
    `<path d="${path}" fill="none" stroke="#fff" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/></svg>`;
  return svgAddress(svg);
}
