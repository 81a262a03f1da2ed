export const BOX_LENGTH = 4;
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

/** Somebody has typed in a box or deleted there. A full box takes no more, and leads to the next one with room. */
export function changeBox({ texts }: CodeBoxes, box: number, text: string): CodeBoxes {
  const changed = texts.with(box, text.slice(0, BOX_LENGTH));
  if (text === '' && box > 0) return { texts: changed, focus: box - 1 };
  if (!isFull(changed[box])) return { texts: changed, focus: box };
  const others = [1, 2, 3].map((step) => (box + step) % BOX_COUNT);
  const next = others.find((other) => !isFull(changed[other]));
  return { texts: changed, ...(next !== undefined && { focus: next }) };
}

/** Whether a box has got what is on the clipboard, at the place where its cursor was. */
export function isPaste(text: string, clipboard: string, cursor: number | undefined): boolean {
  if (cursor === undefined) return text === clipboard;
  return clipboard !== '' && text.startsWith(clipboard, cursor);
}
