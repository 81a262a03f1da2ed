import { getHost } from '../host';

export const removeSpace = (text: string): string => text.replace(/\s/g, '');

/** Signs that nobody sees: an iPhone's contacts put them around each number that is copied there. */
export const removeUnseen = (text: string): string => text.replace(/\p{Cf}/gu, '');

/** A number as it is dialled, however it was typed or copied. */
export const cleanNumber = (number: string): string => removeSpace(removeUnseen(number));

/** The text without punctuation, signs and blanks. */
export const stripAllSymbol = (text: string): string => text.replace(/[\p{P}\p{S}\s]/gu, '');

/** A name that has to fit beside something else. */
export function shorten(name: string, longest: number): string {
  const characters = Array.from(name);
  return characters.length > longest ? `${characters.slice(0, longest).join('')}...` : name;
}

/** The size of a download, as "12.50MB". */
export const formatMegabytes = (bytes: number): string => `${(bytes / 1024 / 1024).toFixed(2)}MB`;

/** What the device can read out: Chinese characters, Latin letters and digits. */
export const stripWord = (text: string): string => text.replace(/[^\p{Script=Han}\p{Script=Latin}\d]/gu, '');

/** Names hold letters of any script, digits and blanks. */
export const isContainSpecialCharacters = (text: string): boolean => /[^\p{L}\p{M}\p{N} ]/u.test(text);

export const setClipboardContent = (text: string): Promise<void> => getHost().phone.clipboard.setText(text);
