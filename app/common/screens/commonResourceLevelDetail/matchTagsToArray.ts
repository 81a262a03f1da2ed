/**
 * Cuts text with simple tags into pieces, in their order, so that a view can style them one by
 * one. Plain text between the tags gets pieces with an empty tagName, and tags inside of a tag
 * stay in its s as they are.
 */
interface TaggedPiece {
  /** Empty for text outside of any tag. */
  tagName: string;
  tagProps: { name: string; value: string }[];
  s: string;
}

/**
 * The closing tag must repeat the name of the opening one, so an unclosed tag stays plain text.
 * The s flag lets the content span lines.
 */
const TAG = /<(\w+)((?:\s+\w+=(?:"[^"]*"|'[^']*'))*)\s*>(.*?)<\/\1>/gs;
const PROPERTY = /(\w+)=(?:"([^"]*)"|'([^']*)')/g;

/**
 * Gives no piece for an empty string, as between two tags that touch.
 */
const plain = (s: string): TaggedPiece[] => (s ? [{ tagName: '', tagProps: [], s }] : []);

/** Cuts a text such as `适合<color value="#FF7040">四岁</color>的孩子` at its tags. */
export function matchTagsToArray(text: string): TaggedPiece[] {
  const pieces: TaggedPiece[] = [];
  let end = 0;
  for (const match of text.matchAll(TAG)) {
    const [whole, tagName = '', properties = '', s = ''] = match;
    // A value in single quotes lands in the third group and leaves the second undefined. An empty
    // "" stays empty.
    const tagProps = [...properties.matchAll(PROPERTY)].map(([, name = '', value, other = '']) => ({
      name,
      value: value ?? other,
    }));
    pieces.push(...plain(text.slice(end, match.index)), { tagName, tagProps, s });
    end = match.index + whole.length;
  }
  return [...pieces, ...plain(text.slice(end))];
}
