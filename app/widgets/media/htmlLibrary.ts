import { type Element, type Node, TRenderEngine } from '@native-html/render';

export { RenderHTML } from '@native-html/render';

const parser = new TRenderEngine();

const isElement = (node: Node): node is Element => 'name' in node && 'attribs' in node;

/** The parser puts every text into a body; these are the parts of it. */
export const parseHtml = (html: string): Node[] =>
  parser.parseDocument(html).children.flatMap((node) => (isElement(node) ? node.children : []));
