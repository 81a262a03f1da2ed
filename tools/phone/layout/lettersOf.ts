/*
 * Turns a text view and the texts nested in it into runs of letters, each with its size and
 * weight, and works out the height of a line for measuring. Sizes already contain the scale the
 * parent chose.
 */
import type { Letters } from './measureText.ts';
import type { ShadowNode } from './ShadowNode.ts';

const BOLD = /^(bold|[6-9]00)$/;
export const LINE_HEIGHT = 1.36;
const USUAL_SIZE = 14;

interface Look {
  size: number;
  isBold: boolean;
}

/**
 * Nested texts inherit what they don't set. An inherited size is already scaled and isn't
 * multiplied again.
 */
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

/**
 * With a scale of 2 and a limit of 1.5 the answer is 1.5; a limit of 0 or none leaves 2.
 */
function followScale({ props }: ShadowNode, scale: number): number {
  const { allowFontScaling = true, maxFontSizeMultiplier } = props;
  return allowFontScaling ? Math.min(scale, Number(maxFontSizeMultiplier) || Infinity) : 1;
}

/** In a text field. */
export const letterSizeOf = (field: ShadowNode, scale: number): number =>
  Number(field.props.fontSize ?? USUAL_SIZE) * followScale(field, scale);

/** What a text is written with, when the parent has chosen letters `scale` times as large. */
export function lettersOf(node: ShadowNode, scale: number): Lettering {
  const { lineHeight } = node.props;
  const ownScale = followScale(node, scale);
  const letters = collect(node, { size: USUAL_SIZE * ownScale, isBold: false }, ownScale);
  // Without the 0 an empty text would have a largest size of -Infinity.
  const largest = Math.max(...letters.map(({ size }) => size), 0);
  return { letters, lineHeight: typeof lineHeight === 'number' ? lineHeight * ownScale : largest * LINE_HEIGHT };
}
