/** What the server's voice can read: Chinese and English, with the signs that texts in them have. */
const READABLE = [
  // Blanks, letters, digits and signs of a plain keyboard.
  String.raw`\s!-~`,
  // Chinese characters, and the wide forms of letters and signs.
  String.raw`\u4E00-\u9FA5\uF900-\uFA2D\uFF00-\uFFEF`,
  // Chinese punctuation, also as it stands in narrow and in vertical texts.
  String.raw`\u3001-\u3003\u3005-\u3011\u3014\u3015\u301D\u301E\u3231\u3232\u32A3`,
  String.raw`\uFE30\uFE34-\uFE44\uFE4B\uFE4C\uFE4F-\uFE52\uFE54-\uFE57\uFE59-\uFE5E\uFE62\uFE63\uFE6B`,
  // Quotation marks, dashes, degrees, tones.
  String.raw`\xA1\xA4\xA7\xB0\xB1\xB6\xB7\xBF\xD7\xF7\u02C6\u02C7\u02C9`,
  String.raw`\u2013\u2014\u2016\u2018\u2019\u201C\u201D\u2020\u2021\u2026\u2030\u2032\u2033\u203B`,
  // Mathematics, shapes, stars.
  String.raw`\u2103\u2237\u2248\u2260\u2261\u2264\u2265\u226E\u226F\u2299`,
  String.raw`\u25A0\u25A1\u25B2\u25B3\u25BC\u25BD\u25C6\u25C7\u25CB\u25CE\u25CF\u2605\u2606\u2640\u2642`,
].join('');

const UNREADABLE = new RegExp(`[^${READABLE}]`);

export const hasNonCJK = (text: string): boolean => UNREADABLE.test(text);
