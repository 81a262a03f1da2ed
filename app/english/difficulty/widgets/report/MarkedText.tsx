/*
 * Turns the HTML of a question into nested Text with its blanks, brackets and fractions marked.
 * The parser is loaded late, then renderNode walks the tree, and a class found in MARKS replaces
 * the usual rendering of that node.
 */
import type { Element, Node } from '@native-html/render';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Late } from '@/framework/late/Late';
import { isElement, isText } from '@/widgets/media/htmlNodes';
import { loadHtmlLibrary } from '@/widgets/media/loadHtmlLibrary';

/**
 * A no-break space, so the padding can't be torn from its text at a line end.
 */
const SPACE = '\u00A0';
/**
 * A combining character that sits on the one before it, so it is added after the text; with
 * several letters the last gets the dot.
 */
const DOT_ABOVE = '\u0307';
/**
 * Joins the parts of a fraction that aren't blank: 1 and 2 become 1⁄2.
 */
const FRACTION = '\u2044';
const BLOCKS = new Set(['p', 'div', 'li', 'h1', 'h2', 'h3']);

/**
 * Collects plain text from all depths, so marks nested inside another mark lose their own look.
 */
function textOf(node: Node): string {
  if (isText(node)) return node.data;
  return isElement(node) ? node.children.map(textOf).join('') : '';
}

const Red = (props: ComponentProps<typeof Text>) => <Text {...props} style={[styles.red, props.style]} />;

/** How each mark of a question looks, by its class. */
const MARKS: Record<string, (node: Element, key: number) => ReactNode> = {
  'hide-serial-num': () => null,
  'blanks-num': (node, key) => (
    <Red key={key} style={styles.blank}>
      {`${SPACE}${SPACE}${textOf(node)}${SPACE}${SPACE}`}
    </Red>
  ),
  'brackets-num': (node, key) => <Red key={key}>{`(${SPACE}${textOf(node)}${SPACE})`}</Red>,
  'serial-num': (node, key) => <Red key={key} style={styles.serial}>{`${textOf(node)}.${SPACE}`}</Red>,
  'fraction-father': (node) =>
    node.children
      .map(textOf)
      .filter((part) => part.trim())
      .join(FRACTION),
  'circle-span': (node) => textOf(node) + DOT_ABOVE,
};

function renderNode(node: Node, key: number): ReactNode {
  if (isText(node)) return node.data;
  if (!isElement(node)) return null;
  if (node.name === 'br') return '\n';
  // The first class with an entry wins. Object.hasOwn keeps a class such as "constructor" from
  // matching what objects inherit.
  const mark = node.attribs.class?.split(' ').find((name) => Object.hasOwn(MARKS, name));
  if (mark) return MARKS[mark]?.(node, key);
  const content = node.children.map(renderNode);
  // The key is the index among siblings, so a first block gets no break before it: paragraphs a
  // and b give a, a break, b.
  return BLOCKS.has(node.name) && key > 0 ? ['\n', ...content] : content;
}

/** A question as the child saw it, with what it had to fill in. */
export const MarkedText = ({ html }: { html: string }) => (
  <Late load={loadHtmlLibrary}>
    {({ parseHtml }) => <Text style={styles.text}>{parseHtml(html).map(renderNode)}</Text>}
  </Late>
);

const styles = StyleSheet.create({
  text: { ...ViewProps.TEXT_TITLE, maxWidth: '100%', lineHeight: 26 },
  red: { color: '#EF6868' },
  blank: { textDecorationLine: 'underline' },
  serial: { fontWeight: 'bold' },
});
