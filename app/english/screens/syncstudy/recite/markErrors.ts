interface MarkedPart {
  text: string;
  isWrong: boolean;
}

/** Chinese characters and signs: they stand without blanks. */
const CHINESE = '\\u3000-\\u303f\\u4e00-\\u9fff\\uff00-\\uffef';
const LETTERS = /[a-z]/i;

const escape = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/**
 * Cuts a lesson into what the child recited rightly and wrongly. An English word is wrong as a whole, in all its forms:
 * "cat" marks "cats," too. Of a Chinese text only the wrong characters are marked.
 */
export function markErrors(text: string, errors: readonly string[]): MarkedPart[] {
  const patterns = errors
    .filter((error) => error.trim() !== '')
    // The longest first, or a short one would take its place.
    .sort((a, b) => b.length - a.length)
    .map((error) => (LETTERS.test(error) ? `[^\\s${CHINESE}]*${escape(error)}[^\\s${CHINESE}]*` : escape(error)));
  if (patterns.length === 0) return [{ text, isWrong: false }];
  return text
    .split(new RegExp(`(${patterns.join('|')})`))
    .map((part, index) => ({ text: part, isWrong: index % 2 === 1 }))
    .filter((part) => part.text !== '');
}
