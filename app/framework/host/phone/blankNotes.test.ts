/*
 * Checks that blankNotes takes the place out of photos and films without moving a byte. The files
 * are built piece by piece, each kind twice: as it comes from the phone, and as it must look
 * afterwards. `send` writes one to the cache, has it blanked and reads it back. The last test
 * damages the same files at every position.
 */
import { File, Paths } from 'expo-file-system';
import { blankNotes } from './blankNotes';

const HOME = '+31.2304+121.4737/';

type Piece = string | number[] | Buffer;

/**
 * Text is written as latin1, one byte for each letter: the name '\xa9xyz' has to be four bytes
 * long, and `blank` counts letters as bytes.
 */
const join = (...pieces: Piece[]): Buffer =>
  Buffer.concat(pieces.map((piece) => (typeof piece === 'string' ? Buffer.from(piece, 'latin1') : Buffer.from(piece))));

const number = (value: number): Buffer => {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
};

const blank = (text: Piece): Buffer => Buffer.alloc(text.length);

/** What the camera notes: that the picture has to be turned, and the place. */
const notes = join(
  'II*\0',
  [8, 0, 0, 0, 2, 0],
  [0x0f, 1, 2, 0, 4, 0, 0, 0, 1, 1, 1, 1],
  [0x12, 1, 3, 0, 1, 0, 0, 0, 6],
  HOME,
);
/**
 * The 26 bytes that blankCameraNotes writes: a list with the orientation alone, here 6, in
 * big-endian order although the notes came in little-endian.
 */
const turned = join('MM\0*', [0, 0, 0, 8, 0, 1], [1, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0, 0, 0, 0, 0]);
const blankedNotes = join(turned, Buffer.alloc(notes.length - turned.length));

/**
 * The length counts its own two bytes but not the marker. Only its low byte is set, so the content
 * may have 253 bytes at most.
 */
const segment = (marker: number, content: Buffer): Buffer => join([0xff, marker, 0, content.length + 2], content);
/**
 * The size at the front includes the 8 bytes of size and name.
 */
const box = (name: string, ...content: Piece[]): Buffer => {
  const inside = join(...content);
  return join(number(inside.length + 8), name, inside);
};

/** Each as the phone hands it over, and as it leaves. */
const kinds: Record<string, (isBlank: boolean) => Buffer> = {
  // The single 0xff is a filler that has to be stepped over. The colours stay, and so does all
  // that follows 0xda, even what looks like camera notes.
  JPEG: (isBlank) => {
    const hide = (text: string) => (isBlank ? blank(text) : join(text));
    return join(
      [0xff, 0xd8],
      segment(0xe0, join('JFIF\0')),
      segment(0xe1, join('Exif\0\0', isBlank ? blankedNotes : notes)),
      segment(0xe1, hide(`http://ns.adobe.com/xap/1.0/\0${HOME}`)),
      [0xff],
      segment(0xe2, join('ICC_PROFILE\0 colours')),
      segment(0xed, hide(`Photoshop 3.0\0${HOME}`)),
      segment(0xfe, hide(HOME)),
      segment(0xda, join('scan')),
      segment(0xe1, join('Exif is what this part of the picture looks like')),
    );
  },
  'film of an Android': (isBlank) =>
    join(
      box('ftyp', 'mp42'),
      // As long as only a long number can say.
      join(number(1), 'mdat', number(0), number(23), 'udta...'),
      box(
        'moov',
        box('mvhd', 'length'),
        box('trak', box('tkhd', 'turned'), isBlank ? box('free', blank(HOME)) : box('udta', HOME)),
        isBlank ? box('free', Buffer.alloc(8 + HOME.length)) : box('udta', box('\xa9xyz', HOME)),
      ),
    ),
  'film of an iPhone': (isBlank) => {
    // The whole content of `meta` becomes zeros, with the heads of the boxes in it; only its size
    // stays, and its name turns into `free`.
    const place = join(box('keys', 'com.apple.quicktime.location.ISO6709'), box('ilst', HOME));
    return join(
      box('ftyp', 'qt  '),
      box('moov', isBlank ? box('free', blank(place)) : box('meta', place), box('trak', 'picture')),
      join(number(0), 'mdat', 'to the end'),
    );
  },
};

let count = 0;

async function send(content: Buffer): Promise<Buffer> {
  const file = new File(Paths.cache, `${++count}`);
  file.writeSync(content);
  await blankNotes(file);
  return Buffer.from(file.bytesSync());
}

test.each(Object.keys(kinds))('%s: the place goes, and everything else stays where it is', async (kind) => {
  const [before, after] = [false, true].map(kinds[kind]!);
  expect((await send(before!)).toString('latin1')).toBe(after!.toString('latin1'));
  // A second run finds nothing more to change: the orientation is read from the short list and
  // written back the same.
  expect((await send(after!)).equals(after!)).toBe(true);
});

test('files that are cut off or broken keep their length, and end the search', async () => {
  for (const build of Object.values(kinds)) {
    const whole = build(false);
    for (let length = 0; length < whole.length; length++) {
      expect(await send(whole.subarray(0, length))).toHaveLength(length);
      // These make lengths of zero, small ones and huge ones. Where the long size of `mdat` turns
      // from 23 to 0, the search must stop, or it would stay at the same box for ever.
      for (const value of [0, 1, 0xff]) {
        const broken = Buffer.from(whole);
        // Buffer.fill throws when its end lies behind the buffer, hence the limit.
        broken.fill(value, length, Math.min(length + 4, whole.length));
        expect(await send(broken)).toHaveLength(whole.length);
      }
    }
  }
});
