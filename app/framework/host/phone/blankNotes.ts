import type { File } from 'expo-file-system';
import { OpenFile } from './OpenFile';

/** No phone makes more of them; in a broken file the search would take for ever. */
const MOST_PARTS = 20_000;

const readText = (view: DataView, at: number, length = 4): string =>
  String.fromCharCode(...new Uint8Array(view.buffer, at, length));

const toBytes = (text: string): Uint8Array => Uint8Array.from(text, (letter) => letter.charCodeAt(0));

// ---- The camera's own notes, as all kinds of pictures have them ----

const ORIENTATION = 0x0112;
const ENTRY = 12;
/** A list of one number that is the orientation. */
const HEAD_OF_NOTES = [0x4d, 0x4d, 0, 42, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0];

async function readOrientation(file: OpenFile, start: number): Promise<number> {
  const head = await file.read(start, 8);
  const isLittle = readText(head, 0, 2) === 'II';
  const list = start + head.getUint32(4, isLittle);
  const count = (await file.read(list, 2)).getUint16(0, isLittle);
  const entries = await file.read(list + 2, count * ENTRY);
  for (let at = 0; at < entries.byteLength; at += ENTRY) {
    if (entries.getUint16(at, isLittle) === ORIENTATION) return entries.getUint16(at + 8, isLittle);
  }
  return 1;
}

/** Which side is up has to stay: an iPhone doesn't turn the picture itself. */
async function blankCameraNotes(file: OpenFile, start: number, end: number): Promise<void> {
  const notes = new Uint8Array(26);
  notes.set([...HEAD_OF_NOTES, await readOrientation(file, start)]);
  await file.blank(start, end);
  if (end - start >= notes.length) await file.write(start, notes);
}

// ---- Pictures ----

/** Colours are read by them. */
const isNeeded = (marker: number, name: string): boolean =>
  marker === 0xffe0 || marker === 0xffee || (marker === 0xffe2 && name === 'ICC_');

async function blankJpeg(file: OpenFile): Promise<void> {
  for (let at = 2, parts = 0; at < file.size && parts < MOST_PARTS; parts++) {
    const head = await file.read(at, 8);
    const marker = head.getUint16(0);
    const end = at + 2 + head.getUint16(2);
    // From here on there are no notes.
    if (marker < 0xffc0 || (marker >= 0xffd0 && marker <= 0xffda) || end < at + 4) return;
    const name = readText(head, 4);
    const isNote = marker === 0xfffe || (marker >= 0xffe0 && marker <= 0xffef);
    if (marker === 0xffe1 && name === 'Exif') await blankCameraNotes(file, at + 10, end);
    else if (isNote && !isNeeded(marker, name)) await file.blank(at + 4, end);
    at = marker === 0xffff ? at + 1 : end;
  }
}

const CHECKED_STEP = 65_536;

/** The sum by which a PNG's reader finds out whether a part is whole. */
async function sumUp(file: OpenFile, from: number, to: number): Promise<number> {
  let sum = -1;
  for (let at = from; at < to; at += CHECKED_STEP) {
    const bytes = new Uint8Array((await file.read(at, Math.min(CHECKED_STEP, to - at))).buffer);
    for (const byte of bytes) {
      sum ^= byte;
      for (let bit = 0; bit < 8; bit++) sum = (sum >>> 1) ^ (sum & 1 ? 0xedb88320 : 0);
    }
  }
  return ~sum;
}

const PNG_TEXTS = new Set(['tEXt', 'zTXt', 'iTXt']);
/** A part that every reader passes over. */
const PNG_NOTHING = toBytes('voId');

async function blankPng(file: OpenFile): Promise<void> {
  for (let at = 8, parts = 0; at < file.size && parts < MOST_PARTS; parts++) {
    const head = await file.read(at, 8);
    const end = at + 8 + head.getUint32(0);
    const name = readText(head, 4);
    const isText = PNG_TEXTS.has(name);
    if (isText || name === 'eXIf') {
      if (isText) await file.write(at + 4, PNG_NOTHING);
      await (isText ? file.blank(at + 8, end) : blankCameraNotes(file, at + 8, end));
      const sum = new DataView(new ArrayBuffer(4));
      sum.setInt32(0, await sumUp(file, at + 4, Math.min(end, file.size)));
      await file.write(end, new Uint8Array(sum.buffer));
    }
    at = end + 4;
  }
}

async function blankWebp(file: OpenFile): Promise<void> {
  for (let at = 12, parts = 0; at < file.size && parts < MOST_PARTS; parts++) {
    const head = await file.read(at, 14);
    const start = at + 8;
    const size = head.getUint32(4, true);
    const name = readText(head, 0);
    // Some programs put a JPEG's name before them.
    if (name === 'EXIF') await blankCameraNotes(file, readText(head, 8) === 'Exif' ? start + 6 : start, start + size);
    if (name === 'XMP ') await file.blank(start, start + size);
    at = start + size + (size % 2);
  }
}

// ---- Films ----

/** Where notes stand in a film: in the file itself, in its description, and in that of each track. */
const NOTES_OF_FILM = {
  file: { names: ['uuid'], described: 'moov' },
  moov: { names: ['udta', 'meta', 'uuid'], described: 'trak' },
  trak: { names: ['udta', 'meta'], described: undefined },
} as const;

const FILM_NOTHING = toBytes('free');

async function blankFilm(file: OpenFile, from = 0, to = file.size, around: keyof typeof NOTES_OF_FILM = 'file') {
  const { names, described } = NOTES_OF_FILM[around];
  for (let at = from, parts = 0; at < to && parts < MOST_PARTS; parts++) {
    const head = await file.read(at, 16);
    const name = readText(head, 4);
    let start = at + 8;
    let size = head.getUint32(0) || to - at;
    if (size === 1) {
      start = at + 16;
      size = head.getUint32(8) * 2 ** 32 + head.getUint32(12);
    }
    const end = Math.min(at + size, to);
    if (end < start) return;
    if (name === described) await blankFilm(file, start, end, name);
    else if (names.some((note) => note === name)) {
      await file.write(at + 4, FILM_NOTHING);
      await file.blank(start, end);
    }
    at = end;
  }
}

/**
 * Takes out of a picture or a film what camera and phone have noted in it, above all where it was taken, which often is the
 * child's home. Nothing in the file moves, and what isn't understood stays as it is.
 */
export async function blankNotes(picked: File): Promise<void> {
  const file = new OpenFile(picked);
  try {
    const head = await file.read(0, 12);
    if (head.getUint16(0) === 0xffd8) await blankJpeg(file);
    else if (readText(head, 1, 3) === 'PNG') await blankPng(file);
    else if (readText(head, 8) === 'WEBP') await blankWebp(file);
    else await blankFilm(file);
  } finally {
    file.close();
  }
}
