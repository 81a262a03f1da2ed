export interface Letters {
  text: string;
  size: number;
  isBold: boolean;
}

interface TextSize {
  /** Of the longest line. */
  width: number;
  lines: number;
  /** As wide as it would be in one line. */
  fullWidth: number;
}

/** A Chinese character is as wide as it is high; the others are an average of the phones' fonts. */
const WIDTHS: [kind: RegExp, width: number][] = [
  [/[\p{Mn}\p{Cf}]/u, 0],
  [/[\u2014\u2018-\u201D\u2026\u2E80-\uFFEF]/u, 1],
  [/[\u{1F000}-\u{1FFFF}]/u, 1.25],
  [/[ .,:;'|!()[\]/ijl]/, 0.28],
  [/[MWmw%@]/, 0.85],
  [/[A-Z]/, 0.65],
];
const OTHER_WIDTH = 0.55;
const BOLD = 1.03;
/** A word of Latin letters with the room behind it, or any other character. */
const PIECES = /[\u0021-\u024F]+ *|\n|./gsu;

const known = new Map<string, number>();
function widthOf(character: string): number {
  let width = known.get(character);
  if (width === undefined) {
    width = WIDTHS.find(([kind]) => kind.test(character))?.[1] ?? OTHER_WIDTH;
    known.set(character, width);
  }
  return width;
}

const lengthOf = (piece: string, { size, isBold }: Letters): number =>
  Array.from(piece).reduce((sum, character) => sum + widthOf(character), 0) * size * (isBold ? BOLD : 1);

/** Breaks a text into lines as phones do; its widths are good estimates. */
export function measureText(parts: Letters[], room: number): TextSize {
  let lines = 1;
  let line = 0;
  let width = 0;
  let whole = 0;
  let fullWidth = 0;
  for (const part of parts) {
    for (const [piece] of part.text.matchAll(PIECES)) {
      if (piece === '\n') {
        lines++;
        line = whole = 0;
        continue;
      }
      const length = lengthOf(piece, part);
      const seen = piece.endsWith(' ') ? lengthOf(piece.trimEnd(), part) : length;
      if (line > 0 && line + seen > room + 0.5) {
        lines++;
        line = 0;
      }
      // A word that is longer than a whole line is broken.
      if (seen > room + 0.5 && room > 0) lines += Math.ceil(seen / room) - 1;
      width = Math.max(width, Math.min(room, line + seen));
      fullWidth = Math.max(fullWidth, whole + seen);
      line += length;
      whole += length;
    }
  }
  return { width, lines, fullWidth };
}
