import { quietModule } from './quietModule.ts';

/** The size of the phone's window, in points. */
const WINDOW = { width: 360, height: 780 };

interface Node {
  viewName: string;
  props: Record<string, unknown>;
  children: Node[];
  instance: unknown;
}

type Handler = (instance: unknown, eventName: string, event: object) => void;
type Measured = (...frame: number[]) => void;

/** What lies under the phone's bars. It is only told of a container that is shown. */
const INSETS = { top: 24, right: 0, bottom: 48, left: 0 };

const FRAME = [0, 0, WINDOW.width, WINDOW.height];

const measuring = {
  measure: (_node: unknown, callback: Measured): void => callback(...FRAME, 0, 0),
  measureInWindow: (_node: unknown, callback: Measured): void => callback(...FRAME),
  measureLayout: (_node: unknown, _relative: unknown, _onFail: () => void, callback: Measured): void =>
    callback(...FRAME),
  getBoundingClientRect: (): number[] => FRAME,
};

const MOST_ALIKE = 5;

/** What says that a view and all in it can't be seen or reached. */
const HIDDEN = [
  ['importantForAccessibility', 'no-hide-descendants'],
  ['accessibilityElementsHidden', true],
  ['pointerEvents', 'none'],
  ['display', 'none'],
] as const;

const textsIn = ({ viewName, props, children }: Node): string[] =>
  viewName === 'RCTRawText' ? [String(props.text)] : children.flatMap(textsIn);

const nameOf = (node: Node): string =>
  String(node.props.accessibilityLabel ?? textsIn(node).join(' '))
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, 30) || '?';

/** What React draws into on a phone. It keeps what stands on each surface, and says that everything fills the window. */
export class ShadowTree {
  private readonly surfaces = new Map<number, Node[]>();
  private readonly measured = new WeakSet<object>();
  private handler: Handler | undefined;

  /** Every view that stands on a surface now. */
  views(surface: number): Node[] {
    const all: Node[] = [];
    const collect = (nodes: Node[]) => {
      for (const node of nodes) {
        all.push(node);
        collect(node.children);
      }
    };
    collect(this.surfaces.get(surface) ?? []);
    return all;
  }

  /** What a finger can press, by its name. Of those that are alike, such as the rows of a list, the first ones. */
  buttons(surface: number): Map<string, () => void> {
    const named = new Map<string, () => void>();
    const alike = new Map<string, number>();
    const collect = (node: Node, place: string): void => {
      const { viewName, props, children } = node;
      if (HIDDEN.some(([name, value]) => props[name] === value)) return;
      const kind = `${place}/${viewName} ${Object.keys(props).join()}`;
      const { disabled } = (props.accessibilityState ?? {}) as { disabled?: boolean };
      if (props.onClick && !disabled) {
        const count = (alike.get(kind) ?? 0) + 1;
        alike.set(kind, count);
        if (count <= MOST_ALIKE) {
          const name = nameOf(node);
          let number = 1;
          while (named.has(number > 1 ? `${name} (${number})` : name)) number++;
          named.set(number > 1 ? `${name} (${number})` : name, () => this.handler?.(node.instance, 'topClick', {}));
        }
      }
      for (const child of children) collect(child, kind);
    };
    for (const node of this.surfaces.get(surface) ?? []) collect(node, '');
    return named;
  }

  texts(surface: number): string[] {
    return this.views(surface)
      .filter(({ viewName }) => viewName === 'RCTRawText')
      .map(({ props }) => String(props.text));
  }

  hasContent(surface: number): boolean {
    return this.views(surface).some(({ viewName }) => /RawText|Image/.test(viewName));
  }

  /** Pages wait for the size of what they have drawn before they draw the rest. */
  private reportLayout(surface: number): void {
    for (const { viewName, props, instance } of this.views(surface)) {
      if (viewName === 'RNCSafeAreaProvider' && !this.measured.has(instance as object)) {
        this.handler?.(instance, 'topInsetsChange', { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } });
      }
      if (!props.onLayout || this.measured.has(instance as object)) continue;
      this.measured.add(instance as object);
      this.handler?.(instance, 'topLayout', { layout: { x: 0, y: 0, ...WINDOW } });
    }
  }

  readonly uiManager = {
    createNode: (_tag: number, viewName: string, _surface: number, props: object, instance: unknown): Node => ({
      viewName,
      props: { ...props },
      children: [],
      instance,
    }),
    cloneNode: (node: Node): Node => ({ ...node }),
    cloneNodeWithNewChildren: (node: Node, children: Node[] = []): Node => ({ ...node, children }),
    cloneNodeWithNewProps: (node: Node, props: object): Node => ({ ...node, props: { ...node.props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (node: Node, first: Node[] | object, second?: object): Node => {
      const [children, props] = Array.isArray(first) ? [first, second] : [[], first];
      return { ...node, children, props: { ...node.props, ...props } };
    },
    createChildSet: (): Node[] => [],
    appendChild(parent: Node, child: Node): Node {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (children: Node[], child: Node): void => void children.push(child),
    completeRoot: (surface: number, children: Node[]): void => {
      this.surfaces.set(surface, children);
      setTimeout(() => this.reportLayout(surface));
    },
    registerEventHandler: (handler: Handler): void => {
      this.handler = handler;
    },
    ...measuring,
    findShadowNodeByTag_DEPRECATED: (): null => null,
    setNativeProps: (): void => {},
    dispatchCommand: (): void => {},
    sendAccessibilityEvent: (): void => {},
    setIsJSResponder: (): void => {},
    configureNextLayoutAnimation: (): void => {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };
  /** The same views, asked for in the way of a browser's document. */
  readonly domModule = quietModule({
    ...measuring,
    linkRootNode: () => ({}),
    getChildNodes: () => [],
    getBorderWidth: () => [0, 0, 0, 0],
    getInnerSize: () => [WINDOW.width, WINDOW.height],
    getScrollPosition: () => [0, 0],
    getScrollSize: () => [WINDOW.width, WINDOW.height],
    getOffset: () => [null, 0, 0],
  });
}
