/*
 * Goes down the views of a surface, remembers the nearest vertical scroll view around each, and
 * compares the lower ends of fields with the keyboard's top. The layout must be up to date.
 */
import type { ShadowNode } from './ShadowNode.ts';
import { isTextField, type SurfaceLayout } from './SurfaceLayout.ts';

const isScrolledDown = ({ viewName }: ShadowNode): boolean => viewName === 'RCTScrollView';

/** Names the fields that lie under the keyboard and can't be scrolled out from under it. */
export function findCoveredFields(nodes: ShadowNode[], layout: SurfaceLayout, keyboardTop: number): string[] {
  const endOf = (node: ShadowNode): number => {
    const { y, height } = layout.placeOf(node);
    // Rounded down, so an end at 500.7 doesn't count as below a keyboard at 500.
    return Math.floor(y + height);
  };
  const find = (node: ShadowNode, scroller?: ShadowNode): string[] => {
    // A scroll view that ends above the keyboard can bring its field into sight, so both must
    // reach below.
    const isCovered = [node, scroller ?? node].every((view) => endOf(view) > keyboardTop);
    if (isTextField(node) && isCovered) return [`"${String(node.props.placeholder)}" lies under the keyboard`];
    return node.children.flatMap((child) => find(child, isScrolledDown(node) ? node : scroller));
  };
  return nodes.flatMap((node) => find(node));
}
