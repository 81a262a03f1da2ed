/*
 * Draws simple portraits as SVG text and hands them out as addresses.
 */
import { svgAddress } from '@/widgets/books/samplePictures';

const toAddress = (content: string): string =>
  svgAddress(`<svg xmlns="http://www.w3.org/2000/svg" width="160" height="160" viewBox="0 0 80 80">${content}</svg>`);

const COLORS = ['#FFD9A0', '#BFE3F7', '#CFEBD2', '#E3D7F7', '#FFD3DA', '#FBE7A6'];

const EYES_AND_MOUTH =
  '<g fill="#4A3B33"><circle cx="33" cy="42" r="2.4"/><circle cx="47" cy="42" r="2.4"/></g>' +
  '<path d="M34 50q6 6 12 0" fill="none" stroke="#4A3B33" stroke-width="2.2" stroke-linecap="round"/>';

/** A friendly face; each index has colours of its own. */
export function drawPortrait(index: number, hair = '#5B4636'): string {
  // The colours repeat: index 6 has the first one again.
  const background = COLORS[index % COLORS.length];
  // Later shapes cover earlier ones. The smaller face lies lower than the hair, which leaves a rim
  // of it on top.
  return toAddress(
    `<rect width="80" height="80" fill="${background}"/><path d="M16 80a24 20 0 0 1 48 0z" fill="#fff"/>` +
      `<circle cx="40" cy="38" r="21" fill="${hair}"/><circle cx="40" cy="43" r="17" fill="#FBE0C8"/>${EYES_AND_MOUTH}`,
  );
}
