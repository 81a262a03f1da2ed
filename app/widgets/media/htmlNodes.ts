/*
 * Tells elements and texts apart among the nodes of parsed HTML.
 */
import type { Element, Node, Text } from '@native-html/render';

const TEXT_NODE = 3;

export const isElement = (node: Node): node is Element => 'name' in node && 'attribs' in node;
export const isText = (node: Node): node is Text => node.nodeType === TEXT_NODE;
