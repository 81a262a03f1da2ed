/** Where two versions of a text differ. */
function findChange(before: string, text: string): { start: number; end: number } {
  const shorter = Math.min(before.length, text.length);
  let start = 0;
  while (start < shorter && before[start] === text[start]) start++;
  let same = 0;
  while (same < shorter - start && before.at(-1 - same) === text.at(-1 - same)) same++;
  return { start, end: text.length - same };
}

/** What was written last gives way, as phones do it, so that it doesn't push out the end of the text. */
export function fitText(before: string, text: string, most: number): string {
  const excess = text.length - most;
  if (excess <= 0) return text;
  const { start, end } = findChange(before, text);
  const fitting = text.slice(0, Math.max(start, end - excess)) + text.slice(end);
  // Half of an emoji may be left over.
  return fitting.replace(/[\uD800-\uDFFF]/gu, '');
}

/** Letters with the signs between syllables, Bopomofo, and the strokes that a character begins with. */
const PARTS_OF_WORDS = /[a-z'’\u2006\u3100-\u312F\u31C0-\u31E3一丨丿丶乛]/i;

/** Whether the keyboard may still make another word of what was just typed. */
export function isBeingComposed(before: string, text: string): boolean {
  const { start, end } = findChange(before, text);
  return PARTS_OF_WORDS.test(text.slice(start, end + 1));
}
