/** Pictures for the page that shows the kit: soft landscapes of any shape, drawn here so that they need no network. */

const SKIES = [
  ['#FFE3B3', '#FFC48A', '#F49D6E', '#FFF6DE'],
  ['#CDEBFF', '#9FD4F7', '#6FB7E9', '#FFFFFF'],
  ['#D9F2DC', '#A9DDB4', '#74C08A', '#FFF3C4'],
  ['#E5DCFB', '#C0AEF0', '#927CD8', '#FFE9A8'],
  ['#FFDDE3', '#F9B4C2', '#E98A9F', '#FFF4F0'],
  ['#2F3E75', '#24305C', '#1A2345', '#FFE9A8'],
  ['#3E8F96', '#34797F', '#285F65', '#8FD0C9'],
  ['#C9694A', '#AD553A', '#8C432D', '#F2B48F'],
] as const;

/**
 * The SVG must be escaped: a bare `#`, as in its colours, would end the data and start a fragment.
 */
export const svgAddress = (svg: string): string => `data:image/svg+xml;utf8,${encodeURIComponent(svg)}`;

/**
 * Returns the same address for the same arguments. Colours repeat after eight indexes, and an
 * index without an entry, such as -1, falls back to the first set.
 */
export function samplePicture(index: number, width = 300, height = 400): string {
  const [sky, far, near, sun] = SKIES[index % SKIES.length] ?? SKIES[0];
  // `top` and `bend` are shares of the height and width. At 300 by 400, `hill(0.72, 0.3)` starts
  // at 288 on the left, is pulled up towards the point 90, 200 and ends at 304 on the right, then
  // is closed along the bottom.
  const hill = (top: number, bend: number) =>
    `M0 ${height * top} Q${width * bend} ${height * (top - 0.22)} ${width} ${height * (top + 0.04)} V${height} H0Z`;
  // The sun is measured by the shorter side, so that it stays small in wide and in tall pictures:
  // radius 39 at 300 by 400.
  const size = Math.min(width, height);
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" ` +
    'preserveAspectRatio="none">' +
    `<rect width="${width}" height="${height}" fill="${sky}"/>` +
    `<circle cx="${width * (0.3 + (index % 3) * 0.2)}" cy="${height * 0.32}" r="${size * 0.13}" fill="${sun}"/>` +
    `<path d="${hill(0.72, 0.3 + (index % 2) * 0.4)}" fill="${far}"/>` +
    `<path d="${hill(0.88, 0.7 - (index % 2) * 0.4)}" fill="${near}"/></svg>`;
  return svgAddress(svg);
}

/** A round sign in the colours of the picture with the same index. */
export function sampleIcon(index: number): string {
  const [sky, , near, sun] = SKIES[index % SKIES.length] ?? SKIES[0];
  return svgAddress(
    `<svg xmlns="http://www.w3.org/2000/svg" width="88" height="88"><circle cx="44" cy="44" r="44" fill="${sky}"/>` +
      `<circle cx="44" cy="44" r="20" fill="${near}"/><circle cx="51" cy="37" r="7" fill="${sun}"/></svg>`,
  );
}
