import type { ShadowNode } from './ShadowNode.ts';

interface Fiber {
  memoizedProps?: { onStartShouldSetResponder?: (event: object) => unknown } | null;
}

const isScroller = ({ viewName, props }: ShadowNode): boolean =>
  viewName.endsWith('ScrollView') && props.scrollEnabled !== false;

/** Whether it has the touch when a finger is put on it. A scroll view only takes what closes the keyboard. */
function takesTouch({ viewName, props, instance }: ShadowNode): boolean {
  if (!props.onStartShouldSetResponder || viewName.endsWith('ScrollView')) return false;
  return (instance as Fiber).memoizedProps?.onStartShouldSetResponder?.({}) === true;
}

const VERTICAL = 'RCTScrollView';

/** Android moves the page and not the list in it, unless the list says that it lies in something that scrolls, too. */
export function findCaughtLists(nodes: ShadowNode[], isInside = false): string[] {
  return nodes.flatMap((node) => {
    const isList = node.viewName === VERTICAL && node.props.scrollEnabled !== false;
    const isCaught = isInside && isList && !node.props.nestedScrollEnabled;
    const caught = isCaught ? [`the list of "${textIn(node).slice(0, 30)}" can't be scrolled in the page`] : [];
    return [...caught, ...findCaughtLists(node.children, isInside || isList)];
  });
}

const textIn = ({ viewName, props, children }: ShadowNode): string =>
  viewName === 'RCTRawText' ? String(props.text) : children.map(textIn).join(' ');

/**
 * Names the texts that an iPhone doesn't scroll: it scrolls nothing while something around the list has the touch, such as
 * the area that closes a dialog. What lies in the list must take it.
 */
export function findStuckLists(nodes: ShadowNode[]): string[] {
  const stuck = new Set<string>();
  const visit = (node: ShadowNode, holder?: ShadowNode, scroller?: ShadowNode): void => {
    if (node.viewName === 'RCTText') {
      const text = textIn(node).replace(/\s+/g, ' ').trim().slice(0, 30);
      if (holder && scroller && !takesTouch(node)) stuck.add(`"${text}" can't be scrolled by a finger on it`);
      return;
    }
    for (const child of node.children) {
      // What takes the touch within a list leaves the list free.
      if (takesTouch(node)) visit(child, node);
      else visit(child, holder, isScroller(node) ? holder && node : scroller);
    }
  };
  for (const node of nodes) visit(node);
  return [...stuck];
}
