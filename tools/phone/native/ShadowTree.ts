/*
 * Keeps what React draws as a tree of plain nodes and answers questions about it: which buttons,
 * texts and frames a surface has, and what is badly placed on it. React builds nodes through
 * `uiManager`; `completeRoot` stores the finished children of a surface and marks it as outdated,
 * and `layoutOf` lays it out again when somebody next asks for a position. After a commit
 * `reportLayout` sends sizes to the app through the registered handler, which can lead to the next
 * commit. `domModule` gives the same measurements.
 */
import type { HostPlatform } from '../../../app/framework/host/index.ts';
import { findCoveredFields } from '../layout/findCoveredFields.ts';
import { findLayoutFaults } from '../layout/findLayoutFaults.ts';
import { findCaughtLists, findStuckLists } from '../layout/findStuckLists.ts';
import type { ShadowNode } from '../layout/ShadowNode.ts';
import { type Frame, SurfaceLayout } from '../layout/SurfaceLayout.ts';
import { quietModule } from './quietModule.ts';
import { type Screen, screens } from './screens.ts';

/**
 * The factor on the size of texts in the second round of `findLayoutFaults`.
 */
const LARGE_LETTERS = 1.3;
/**
 * In points from the lower edge: on the iPhone's 568 points it leaves 268 above the keyboard.
 */
const KEYBOARD_HEIGHT = 300;

type Handler = (instance: unknown, eventName: string, event: object) => void;
type Measured = (...frame: number[]) => void;

/**
 * Of 200 equal rows with one button each, `buttons` names 5.
 */
const MOST_ALIKE = 5;

/** What says that a view and all in it can't be seen or reached. */
const HIDDEN = [
  ['importantForAccessibility', 'no-hide-descendants'],
  ['accessibilityElementsHidden', true],
  ['pointerEvents', 'none'],
  ['display', 'none'],
] as const;

/**
 * Goes depth first, so the pieces of a nested text come in the order of the tree.
 */
const textsIn = ({ viewName, props, children }: ShadowNode): string[] =>
  viewName === 'RCTRawText' ? [String(props.text)] : children.flatMap(textsIn);

/**
 * A label wins over the texts inside. Only a missing one is passed over, so an empty label ends as
 * '?', like a view with neither label nor text.
 */
const nameOf = (node: ShadowNode): string =>
  String(node.props.accessibilityLabel ?? textsIn(node).join(' '))
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, 30) || '?';

/** What React draws into on a phone. It keeps what stands on each surface, and places it as a phone does. */
export class ShadowTree {
  private readonly screen: Screen;
  /**
   * The top nodes of the last commit, replaced as a whole by `completeRoot`.
   */
  private readonly surfaces = new Map<number, ShadowNode[]>();
  /** Containers that don't fill the screen. */
  private readonly smallScreens = new Map<number, Screen>();
  private readonly layouts = new Map<number, SurfaceLayout>();
  /** Surfaces on which something has changed since they were laid out. */
  private readonly outdated = new Set<number>();
  /**
   * The frames the app has been told last. The key is the family, which all clones of a node
   * share, so a view is known again after a commit that has replaced its node.
   */
  private readonly reported = new WeakMap<object, Frame>();
  /**
   * Undefined until React registers it; events before that are dropped.
   */
  private handler: Handler | undefined;

  constructor(platform: HostPlatform) {
    this.screen = screens[platform];
  }

  /** What a surface has to itself. */
  screenOf(surface: number): Screen {
    return this.smallScreens.get(surface) ?? this.screen;
  }

  /**
   * Has to come before the first `layoutOf` of this surface, because a layout gets its screen when
   * it is created and is then kept.
   */
  keepTo(surface: number, screen: Screen): void {
    this.smallScreens.set(surface, screen);
  }

  /**
   * Counted on the phone's whole screen, also for a surface with a smaller one: 780 - 300 = 480 on
   * Android.
   */
  get keyboardTop(): number {
    return this.screen.height - KEYBOARD_HEIGHT;
  }

  /** Every view that stands on a surface now. */
  views(surface: number): ShadowNode[] {
    const all: ShadowNode[] = [];
    const collect = (nodes: ShadowNode[]) => {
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
    const collect = (node: ShadowNode, place: string): void => {
      const { viewName, props, children } = node;
      // Leaves out everything inside as well. The values must match exactly, so `pointerEvents:
      // 'box-none'` hides nothing.
      if (HIDDEN.some(([name, value]) => props[name] === value)) return;
      // The path of view names and prop names from the root, without values or positions. Two rows
      // of a list therefore have the same kind, while a button with one more prop is of another.
      const kind = `${place}/${viewName} ${Object.keys(props).join()}`;
      const { disabled } = (props.accessibilityState ?? {}) as { disabled?: boolean };
      // A disabled button isn't counted, so it takes no place from those of its kind that can be
      // pressed.
      if (props.onClick && !disabled) {
        const count = (alike.get(kind) ?? 0) + 1;
        alike.set(kind, count);
        if (count <= MOST_ALIKE) {
          const name = nameOf(node);
          let number = 1;
          // Keeps names unique, as a second entry would replace the first in the map: three
          // buttons named Delete become "Delete", "Delete (2)" and "Delete (3)".
          while (named.has(number > 1 ? `${name} (${number})` : name)) number++;
          named.set(number > 1 ? `${name} (${number})` : name, () => this.handler?.(node.instance, 'topClick', {}));
        }
      }
      // The search goes on below a button too, so a button inside a pressable card gets an entry
      // of its own.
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

  /** Where the views of a surface stand now. */
  layoutOf(surface: number): SurfaceLayout {
    const layout = this.layouts.get(surface) ?? new SurfaceLayout(this.screenOf(surface));
    this.layouts.set(surface, layout);
    // `delete` is true only for a marked surface, so many questions after one commit cost a single
    // layout.
    if (this.outdated.delete(surface)) layout.update(this.surfaces.get(surface) ?? []);
    return layout;
  }

  /** What can't be read or reached on a surface, also with larger letters. */
  findLayoutFaults(surface: number): string[] {
    const nodes = this.surfaces.get(surface) ?? [];
    const layout = this.layoutOf(surface);
    const screen = this.screenOf(surface);
    const faults = findLayoutFaults(nodes, layout, screen);
    // This is the layout that all other questions use too, so the scale has to be back at 1 before
    // anybody else asks for a frame.
    layout.setTextScale(LARGE_LETTERS);
    // Faults are compared by their whole text, so one that is found at both sizes is named once.
    const more = findLayoutFaults(nodes, layout, screen, LARGE_LETTERS).filter((fault) => !faults.includes(fault));
    layout.setTextScale(1);
    return [...faults, ...more.map((fault) => `with large letters ${fault}`)];
  }

  findCoveredFields(surface: number): string[] {
    return findCoveredFields(this.surfaces.get(surface) ?? [], this.layoutOf(surface), this.keyboardTop);
  }

  findStuckLists(surface: number): string[] {
    const nodes = this.surfaces.get(surface) ?? [];
    // Works by identity, since the constructor takes its screen from the same `screens` object.
    return this.screen === screens.ios ? findStuckLists(nodes) : findCaughtLists(nodes);
  }

  private placeOf(node: ShadowNode): Frame {
    return this.layoutOf(node.family.surface).placeOf(node);
  }

  /** Pages wait for the size of what they have drawn before they draw the rest. */
  private reportLayout(surface: number): void {
    const layout = this.layoutOf(surface);
    for (const node of this.views(surface)) {
      // Each commit can bring new nodes for the same view. By its family the insets are sent once
      // and not after every commit.
      if (node.viewName === 'RNCSafeAreaProvider' && !this.reported.has(node.family)) {
        // It is only told of a container that is shown.
        const { insets, width, height } = this.screenOf(surface);
        this.handler?.(node.instance, 'topInsetsChange', { insets, frame: { x: 0, y: 0, width, height } });
        this.reported.set(node.family, layout.frameOf(node));
      }
      if (!node.props.onLayout) continue;
      const frame = layout.frameOf(node);
      const known = this.reported.get(node.family);
      // Without this a view that sets state in `onLayout` could commit, be told the same frame and
      // commit again without end.
      if (known && Object.entries(frame).every(([side, value]) => known[side as keyof Frame] === value)) continue;
      this.reported.set(node.family, frame);
      this.handler?.(node.instance, 'topLayout', { layout: frame });
    }
  }

  private readonly measuring = {
    // Answers in React Native's order: x and y within the parent, the size, then the place on the
    // page.
    measure: (node: ShadowNode, callback: Measured): void => {
      const { x, y } = this.layoutOf(node.family.surface).frameOf(node);
      const place = this.placeOf(node);
      callback(x, y, place.width, place.height, place.x, place.y);
    },
    measureInWindow: (node: ShadowNode, callback: Measured): void => {
      const { x, y, width, height } = this.placeOf(node);
      callback(x, y, width, height);
    },
    // The difference of two places: a node at y 150 against a relative at y 100 gives 50.
    measureLayout: (node: ShadowNode, relative: ShadowNode, _onFail: () => void, callback: Measured): void => {
      const place = this.placeOf(node);
      const from = this.placeOf(relative);
      callback(place.x - from.x, place.y - from.y, place.width, place.height);
    },
    getBoundingClientRect: (node: ShadowNode): number[] => {
      const { x, y, width, height } = this.placeOf(node);
      return [x, y, width, height];
    },
  };

  readonly uiManager = {
    // The family object is made here only. Clones carry the same object on, which lets `reported`
    // recognize a view.
    createNode: (_tag: number, viewName: string, surface: number, props: object, instance: unknown): ShadowNode => ({
      viewName,
      props: { ...props },
      children: [],
      instance,
      family: { surface },
    }),
    cloneNode: (node: ShadowNode): ShadowNode => ({ ...node }),
    // The default is a new array for each call, so React can fill the clone with `appendChild` and
    // leave the children of the old node as they are.
    cloneNodeWithNewChildren: (node: ShadowNode, children: ShadowNode[] = []): ShadowNode => ({ ...node, children }),
    // React sends only the props that have changed, so they are laid over the old ones.
    cloneNodeWithNewProps: (node: ShadowNode, props: object): ShadowNode => ({
      ...node,
      props: { ...node.props, ...props },
    }),
    // Can be called with children and props or with props alone; an array in first place means
    // children. Without them the clone starts empty.
    cloneNodeWithNewChildrenAndProps: (node: ShadowNode, first: ShadowNode[] | object, second?: object): ShadowNode => {
      const [children, props] = Array.isArray(first) ? [first, second] : [[], first];
      return { ...node, children, props: { ...node.props, ...props } };
    },
    createChildSet: (): ShadowNode[] => [],
    appendChild(parent: ShadowNode, child: ShadowNode): ShadowNode {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (children: ShadowNode[], child: ShadowNode): void => void children.push(child),
    completeRoot: (surface: number, children: ShadowNode[]): void => {
      this.surfaces.set(surface, children);
      this.outdated.add(surface);
      // Waits for a later turn, because React is still in its commit here and the handler would
      // call back into it.
      setTimeout(() => this.reportLayout(surface));
    },
    registerEventHandler: (handler: Handler): void => {
      this.handler = handler;
    },
    ...this.measuring,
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
    // The same number as `unstable_DefaultEventPriority`.
    unstable_getCurrentEventPriority: () => 32,
  };
  /** The same views, asked for in the way of a browser's document. */
  readonly domModule = quietModule({
    ...this.measuring,
    linkRootNode: () => ({}),
    getChildNodes: () => [],
    getBorderWidth: () => [0, 0, 0, 0],
    getInnerSize: () => [this.screen.width, this.screen.height],
    getScrollPosition: () => [0, 0],
    getScrollSize: () => [this.screen.width, this.screen.height],
    getOffset: () => [null, 0, 0],
  });
}
