const BOX_LENGTH = 4;
const BOX_COUNT = 4;
export const CODE_MAX_LENGTH = BOX_LENGTH * BOX_COUNT;

/** What stands in the boxes, and which one is to be typed in next; none when the code is complete. */
export interface CodeBoxes {
  texts: readonly string[];
  focus?: number;
}

const isFull = (text: string | undefined): boolean => text?.length === BOX_LENGTH;

/** Puts a whole code into the boxes. */
export function fillBoxes(code: string): CodeBoxes {
  const texts = Array.from({ length: BOX_COUNT }, (_, index) =>
    code.slice(index * BOX_LENGTH, (index + 1) * BOX_LENGTH),
  );
  const open = texts.findIndex((text) => !isFull(text));
  return { texts, ...(open >= 0 && { focus: open }) };
}

/** What has come into a box with one change. */
function findInserted(before: string, text: string): string {
  // The whole code may have taken the place of what was there.
  if (text.length === CODE_MAX_LENGTH) return text;
  let start = 0;
  while (start < before.length && before[start] === text[start]) start++;
  let left = 0;
  while (left < before.length - start && before.at(-1 - left) === text.at(-1 - left)) left++;
  return text.slice(start, text.length - left);
}

/**
 * Somebody has typed in a box or deleted there. A full box takes no more, and leads to the next one with room. What is too
 * long for it and has come at once was pasted, and fills all boxes.
 */
export function changeBox({ texts }: CodeBoxes, box: number, text: string): CodeBoxes {
  const inserted = text.length > BOX_LENGTH ? findInserted(texts[box] ?? '', text) : '';
  if (inserted.length > 1) return fillBoxes(inserted);
  const changed = texts.with(box, text.slice(0, BOX_LENGTH));
  if (text === '' && box > 0) return { texts: changed, focus: box - 1 };
  if (!isFull(changed[box])) return { texts: changed, focus: box };
  const others = [1, 2, 3].map((step) => (box + step) % BOX_COUNT);
  const next = others.find((other) => !isFull(changed[other]));
  return { texts: changed, ...(next !== undefined && { focus: next }) };
}
