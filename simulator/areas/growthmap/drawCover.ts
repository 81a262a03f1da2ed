import { svgAddress } from '@/widgets/books/samplePictures';

const COLORS = ['#FF9F6B', '#5BB8F5', '#7ACB6C', '#B48AF2', '#F5C53D', '#F28AA8'];

const text = (content: string, y: number, size: number): string =>
  `<text x="60" y="${y}" font-family="sans-serif" font-size="${size}" font-weight="bold" fill="#fff" text-anchor="middle">${content}</text>`;

/** By the number of letters: where they stand, and how large. */
const FITTING: Record<number, readonly [y: number, size: number]> = { 1: [80, 54], 2: [75, 42] };

/** A round sign with a letter or a word on it. */
export const drawCover = (index: number, word: string, color = COLORS[index % COLORS.length]): string =>
  svgAddress(
    `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="120">` +
      `<circle cx="60" cy="60" r="58" fill="#fff"/><circle cx="60" cy="60" r="51" fill="${color}"/>` +
      `${text(word, ...(FITTING[word.length] ?? [70, 26]))}</svg>`,
  );

/** The same where nobody has been yet. */
export const drawDarkCover = (word: string): string => drawCover(0, word, '#5B6B85');

/** The board at the beginning of a stage. */
export const drawSign = (index: number, words: string): string =>
  svgAddress(
    `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="120">` +
      `<rect x="55" y="50" width="10" height="66" rx="4" fill="#A9763C"/>` +
      `<rect x="6" y="18" width="108" height="52" rx="14" fill="#fff"/>` +
      `<rect x="11" y="23" width="98" height="42" rx="10" fill="${COLORS[index % COLORS.length]}"/>` +
      `${text(words, 52, 22)}</svg>`,
  );
