/** Notes as the kit's confirmation of a payment takes them. */
export interface Notes {
  /** One text with tags, or lines. */
  text: string | readonly string[];
  isHtml: boolean;
}

/** The server marks notes up, or puts "*#*" between their lines. */
export function readNotes(notes: string | null | undefined): Notes {
  if (!notes) return { text: [], isHtml: false };
  const isHtml = notes.includes('<Text');
  return { isHtml, text: isHtml ? notes : notes.split('*#*') };
}
