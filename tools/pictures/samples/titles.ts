/*
 * Draws the ribbons that carry the report's headings and a wreath of leaves with a crown.
 */
import { colour } from '../colours.ts';
import { motif } from '../icons.ts';
import { box, text } from '../shapes.ts';
import { type Samples, sample } from './Sample.ts';

/**
 * The tails are painted first so that the band hides their inner ends.
 */
const ribbon = (words: string) => () =>
  `<path d="M0 12H24V47L0 45L9 28ZM170 12H146V47L170 45L161 28Z" fill="#E08A00"/>` +
  box(13, 2, 144, 38, 9, colour.accent) +
  text(words, 85, 28, 18, colour.white);

const TITLES = {
  阅读天数: 'days',
  阅读本数: 'books',
  学习词汇: 'words',
  最爱读的书: 'read',
  互动最多的书: 'played',
  学会的单词: 'learned',
};

/** A wreath around the child's picture. */
const wreath = () =>
  [-112, -84, -56, -28, 0, 28, 56, 84, 112]
    .map((turn) => {
      // Leaves lean to opposite sides in the two halves; the one at 0 goes with the positive half.
      const lean = turn < 0 ? -32 : 32;
      // Adding 180 puts turn 0 at the bottom, so the leaves leave the top open for the crown.
      // Multiples of 56 are dark, those between light.
      return `<g transform="rotate(${180 + turn} 64 52)"><ellipse cx="64" cy="13" rx="5.500" ry="11" fill="${turn % 56 ? '#8CCB5E' : '#5FAE45'}" transform="rotate(${lean} 64 13)"/></g>`;
    })
    .join('') + motif('crown', 51, -1, 26);

/** What heads the parts of the monthly report. */
export const titles: Samples = {
  ...Object.fromEntries(Object.entries(TITLES).map(([words, file]) => [words, sample(file, 170, 47, ribbon(words))])),
  小达人: sample('wreath', 128, 105, wreath),
};
