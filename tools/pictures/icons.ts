/*
 * Turns icons from installed Iconify packages into nested SVG elements. `sign` and `motif` choose
 * the set; `placeIcon` finds the body in the cached set, makes its ids unique and fits it into the
 * wanted square. Paths are relative, so it has to run from the project root.
 */
import { readFileSync } from 'node:fs';

interface IconSet {
  icons: Record<string, { body: string }>;
  aliases?: Record<string, { parent: string }>;
  width?: number;
  height?: number;
}

const loaded = new Map<string, IconSet>();

function iconSet(name: string): IconSet {
  const known = loaded.get(name);
  if (known) return known;
  const set = JSON.parse(readFileSync(`node_modules/@iconify-json/${name}/icons.json`, 'utf8')) as IconSet;
  loaded.set(name, set);
  return set;
}

let placed = 0;

/** Two icons in one drawing may bring the same ids; each placed icon gets its own. */
function withOwnIds(body: string): string {
  // Ids and the references to them must change together: `id="a"` and `url(#a)` become `id="p1-a"`
  // and `url(#p1-a)`.
  if (!body.includes('id="')) return body;
  placed += 1;
  const mark = `p${placed}-`;
  return body
    .replace(/id="/g, `id="${mark}`)
    .replace(/url\(#/g, `url(#${mark}`)
    .replace(/href="#/g, `href="#${mark}`);
}

function placeIcon(setName: string, name: string, x: number, y: number, size: number, colour: string): string {
  const set = iconSet(setName);
  // An alias is followed one step only; its parent must be an icon itself, or the error below is
  // thrown.
  const icon = set.icons[name] ?? set.icons[set.aliases?.[name]?.parent ?? ''];
  if (!icon) throw new Error(`There is no icon "${name}" in "${setName}".`);
  const side = set.width ?? 16;
  return `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 ${side} ${side}" color="${colour}">${withOwnIds(icon.body)}</svg>`;
}

/** A one-colour sign (Phosphor). */
export function sign(name: string, x: number, y: number, size: number, colour: string): string {
  return placeIcon('ph', name, x, y, size, colour);
}

/** A coloured motif (Fluent Emoji Flat). */
export function motif(name: string, x: number, y: number, size: number): string {
  return placeIcon('fluent-emoji-flat', name, x, y, size, '#000');
}
