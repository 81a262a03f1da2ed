import { type Node, TRenderEngine } from '@native-html/render';
import { isElement } from './htmlNodes';

export { RenderHTML } from '@native-html/render';

const parser = new TRenderEngine();

/** The parser puts every text into a body; these are the parts of it. */
export const parseHtml = (html: string): Node[] =>
  parser.parseDocument(html).children.flatMap((node) => (isElement(node) ? node.children : []));
