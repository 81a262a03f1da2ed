interface MarkedPart {
  text: string;
  isWrong: boolean;
}

/** Chinese characters and signs: they stand without blanks. */
const CHINESE = '\\u3000-\\u303f\\u4e00-\\u9fff\\uff00-\\uffef';
const LETTERS = /[a-z]/i;
/** What stands together between blanks. */
const NO_BLANK = `[^\\s${CHINESE}]`;
/** So short words stand at the start of many others: "a" of "and", "the" of "they". */
const SHORT = 3;
const ENDING = "(?:s|es|d|ed|ing|['’]s)?(?!['’]?[A-Za-z])";

const escape = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

const formsOf = (word: string): string =>
  `(?<![A-Za-z])(?:${NO_BLANK}*[^\\s${CHINESE}A-Za-z])?${escape(word)}${word.length > SHORT ? '' : ENDING}${NO_BLANK}*`;

/**
 * Cuts a lesson into what the child recited rightly and wrongly. An English word is wrong as a whole, in all its forms:
 * "cat" marks "cats," too. Of a Chinese text only the wrong characters are marked.
 */
export function markErrors(text: string, errors: readonly string[]): MarkedPart[] {
  const patterns = errors
    .filter((error) => error.trim() !== '')
    // The longest first, or a short one would take its place.
    .sort((a, b) => b.length - a.length)
    .map((error) => (LETTERS.test(error) ? formsOf(error) : escape(error)));
  if (patterns.length === 0) return [{ text, isWrong: false }];
  return text
    .split(new RegExp(`(${patterns.join('|')})`))
    .map((part, index) => ({ text: part, isWrong: index % 2 === 1 }))
    .filter((part) => part.text !== '');
}
