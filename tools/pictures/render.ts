/*
 * Paints the SVG bodies of pictures into pixels and packs them as image files. `paint` wraps a
 * body and turns it into a PNG in memory, and the render functions hand that to sharp: stills
 * become PNGs with a palette, samples lossless WebP, and moving pictures an animated WebP made of
 * one painting for each frame.
 */
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { density } from './files.ts';
import type { Moving, Still } from './picture.ts';

/** Debian's package fonts-noto-cjk. */
const fontFiles = ['Sans', 'Serif'].map((family) => `/usr/share/fonts/opentype/noto/Noto${family}CJK-Bold.ttc`);

function svg(width: number, height: number, body: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
}

interface Pixels {
  data: Buffer;
  width: number;
  height: number;
}

function paint(width: number, height: number, body: string, scale: number): Pixels {
  const hasText = body.includes('<text');
  // The listed fonts are only loaded for a body with a text element. System fonts stay out, so the
  // machine's other fonts can't change a picture.
  const image = new Resvg(svg(width, height, body), {
    fitTo: { mode: 'zoom', value: scale },
    font: { loadSystemFonts: false, fontFiles: hasText ? fontFiles : [] },
  }).render();
  return { data: Buffer.from(image.asPng()), width: image.width, height: image.height };
}

function png(pixels: Pixels): Promise<Buffer> {
  return sharp(pixels.data)
    .png({ palette: true, quality: 92, effort: 10, compressionLevel: 9, dither: 0.6 })
    .toBuffer();
}

export function renderStill(picture: Still): Promise<Buffer> {
  return png(paint(picture.width, picture.height, picture.draw(), density(picture)));
}

/** Few colours without loss: small and still crisp. */
export async function renderSample({ width, height, draw }: Still): Promise<Buffer> {
  const { data } = paint(width, height, draw(), width > 200 ? 1.5 : 2);
  // Colours are cut to a palette first; the lossless WebP then keeps exactly these.
  const fewColours = await sharp(data).png({ palette: true, quality: 80, dither: 0 }).toBuffer();
  return sharp(fewColours).webp({ lossless: true, effort: 6 }).toBuffer();
}

export function renderStillOf({ width, height, draw, stillAt }: Moving): Promise<Buffer> {
  return png(paint(width, height, draw(stillAt), 3));
}

export function renderMoving(picture: Moving): Promise<Buffer> {
  const { width, height, frames, seconds, draw } = picture;
  // `index / frames` stops short of 1: with 20 frames the last is 0.95, so the loop doesn't show
  // its first moment twice.
  const moments = Array.from(
    { length: frames },
    (_, index) => paint(width, height, draw(index / frames), density(picture)).data,
  );
  return sharp(moments, { join: { animated: true } })
    .webp({
      loop: 0,
      delay: Math.round((seconds * 1000) / frames),
      quality: 74,
      alphaQuality: 90,
      smartSubsample: true,
      minSize: true,
      mixed: true,
      effort: 5,
    })
    .toBuffer();
}
