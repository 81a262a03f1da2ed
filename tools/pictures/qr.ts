/*
 * Turns a text into an SVG drawing of its QR code, with all dark modules in a single path.
 */
import { create } from 'qrcode';
import { colour } from './colours.ts';

/** A QR code with its white margin. */
export function qrCode(content: string, size: number): string {
  const { modules } = create(content);
  const margin = 2;
  // `data` runs row by row: with 21 modules a side, index 23 becomes a square at 4, 3.
  const dots = Array.from(modules.data, (dark, index) =>
    dark ? `M${margin + (index % modules.size)} ${margin + Math.floor(index / modules.size)}h1v1h-1z` : '',
  ).join('');
  const side = modules.size + margin * 2;
  return `<svg width="${size}" height="${size}" viewBox="0 0 ${side} ${side}" shape-rendering="crispEdges"><rect width="${side}" height="${side}" fill="#fff"/><path d="${dots}" fill="${colour.title}"/></svg>`;
}
