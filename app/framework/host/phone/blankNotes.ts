import type { File } from 'expo-file-system';
import { OpenFile } from './OpenFile';

const readText = (view: DataView, at: number, length = 4): string =>
  String.fromCharCode(...new Uint8Array(view.buffer, at, length));

const toBytes = (text: string): Uint8Array => Uint8Array.from(text, (letter) => letter.charCodeAt(0));

// ---- Photos ----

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

/** Colours are read by them. */
const isNeeded = (marker: number, name: string): boolean =>
  marker === 0xffe0 || marker === 0xffee || (marker === 0xffe2 && name === 'ICC_');

async function blankJpeg(file: OpenFile): Promise<void> {
  for (let at = 2; at < file.size; ) {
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
  for (let at = from; at < to; ) {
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
 * Takes out of a photo or a film what camera and phone have noted in it, above all where it was taken, which often is the
 * child's home. Nothing in the file moves, and what isn't understood stays as it is: phones take photos as JPEG, or as HEIC,
 * which has become one by now.
 */
export async function blankNotes(picked: File): Promise<void> {
  const file = new OpenFile(picked);
  try {
    const isJpeg = (await file.read(0, 2)).getUint16(0) === 0xffd8;
    await (isJpeg ? blankJpeg(file) : blankFilm(file));
  } finally {
    file.close();
  }
}
