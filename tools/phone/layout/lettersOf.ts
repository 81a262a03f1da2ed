import type { Letters } from './measureText.ts';
import type { ShadowNode } from './ShadowNode.ts';

const BOLD = /^(bold|[6-9]00)$/;
const LINE_HEIGHT = 1.36;

interface Look {
  size: number;
  isBold: boolean;
}

function collect({ viewName, props, children }: ShadowNode, look: Look, scale: number): Letters[] {
  if (viewName === 'RCTRawText') return [{ ...look, text: String(props.text) }];
  const size = typeof props.fontSize === 'number' ? props.fontSize * scale : look.size;
  const isBold = props.fontWeight ? BOLD.test(String(props.fontWeight)) : look.isBold;
  return children.flatMap((child) => collect(child, { size, isBold }, scale));
}

export interface Lettering {
  letters: Letters[];
  lineHeight: number;
}

/** What a text is written with, when the parent has chosen letters `scale` times as large. */
export function lettersOf(node: ShadowNode, scale: number): Lettering {
  const { allowFontScaling = true, maxFontSizeMultiplier, lineHeight } = node.props;
  const most = Number(maxFontSizeMultiplier) || Infinity;
  const ownScale = allowFontScaling ? Math.min(scale, most) : 1;
  const letters = collect(node, { size: 14 * ownScale, isBold: false }, ownScale);
  const largest = Math.max(...letters.map(({ size }) => size), 0);
  return { letters, lineHeight: typeof lineHeight === 'number' ? lineHeight * ownScale : largest * LINE_HEIGHT };
}
