/*
 * Keeps a tree of Yoga nodes in step with the views of one surface and answers where each view
 * lies. `update` compares the new views with those of the last call and goes down through
 * `setChildren` and `place`, which hand changed styles to `applyStyle`; then Yoga calculates. For
 * texts, fields and controls of a fixed size Yoga calls back into `measure`. The map from family
 * to Yoga node lets a view keep its node from one update to the next. Frames are those of the last
 * calculation.
 */
import Yoga, { Direction, Edge, Errata, MeasureMode, type Node as YogaNode } from 'yoga-layout';
import { applyStyle } from './applyStyle.ts';
import { LINE_HEIGHT, letterSizeOf, lettersOf } from './lettersOf.ts';
import { measureText } from './measureText.ts';
import type { ShadowNode } from './ShadowNode.ts';

type Rules = ReturnType<typeof Yoga.Config.create>;

export interface Size {
  width: number;
  height: number;
}

export interface Frame extends Size {
  x: number;
  y: number;
}

interface Placed {
  yoga: YogaNode;
  node: ShadowNode;
}

function createRules(errata: Errata): Rules {
  const rules = Yoga.Config.create();
  rules.setErrata(errata);
  // Yoga rounds places and sizes to thirds of a point.
  rules.setPointScaleFactor(3);
  return rules;
}
/** What holds on a phone unless a `LayoutConformance` says otherwise. */
const oldRules = createRules(Errata.All);
const strictRules = createRules(Errata.None);

/**
 * Serves as the former state of a new view, so that whatever style it sets counts as a change.
 */
const NOTHING: ShadowNode = { viewName: '', props: {}, children: [], instance: null, family: { surface: 0 } };
export const isTextField = ({ viewName }: ShadowNode): boolean => viewName.includes('TextInput');
/** What the system draws in its own size. */
const OWN_SIZES: Record<string, Size> = {
  Switch: { width: 51, height: 31 },
  AndroidSwitch: { width: 48, height: 27 },
  AndroidProgressBar: { width: 48, height: 48 },
  RNCSlider: { width: 0, height: 40 },
};
/** It places what it draws by itself. */
const DRAWING = 'RNSVGSvgView';
const MODAL = 'RCTModalHostView';

/** What Android's fields have inside unless the app says otherwise. */
const FIELD_PADDING = { paddingStart: 4, paddingEnd: 4, paddingTop: 10, paddingBottom: 11 };
const FIELD_SIDES = {
  paddingStart: 'Horizontal',
  paddingEnd: 'Horizontal',
  paddingTop: 'Vertical',
  paddingBottom: 'Vertical',
};

/**
 * A field's default gives way to its own value or to the one for its axis: `paddingVertical: 0`
 * drops the 10 above and the 11 below, while the 4 at start and end stay.
 */
function stylesOf({ viewName, props }: ShadowNode, window: Size): ShadowNode['props'] {
  if (viewName === MODAL) return { ...props, ...window, position: 'absolute' };
  if (viewName !== 'AndroidTextInput' || props.padding !== undefined) return props;
  const own = Object.entries(FIELD_PADDING).filter(
    ([name]) => (props[name] ?? props[`padding${FIELD_SIDES[name as keyof typeof FIELD_SIDES]}`]) === undefined,
  );
  return { ...Object.fromEntries(own), ...props };
}

/** Places the views of one surface as a phone does, with the layout engine of React Native. */
export class SurfaceLayout {
  private readonly window: Size;
  private readonly root = Yoga.Node.create(oldRules);
  private readonly placed = new Map<object, Placed>();
  private nodes: ShadowNode[] = [];
  private textScale = 1;

  constructor(window: Size) {
    this.window = window;
  }

  update(nodes: ShadowNode[]): void {
    this.setChildren(this.root, this.nodes, nodes, oldRules);
    this.nodes = nodes;
    this.root.setWidth(this.window.width);
    this.root.setHeight(this.window.height);
    if (this.root.isDirty()) this.root.calculateLayout(this.window.width, this.window.height, Direction.LTR);
  }

  /** Larger letters, as a parent can choose them for the whole phone. */
  setTextScale(textScale: number): void {
    this.textScale = textScale;
    // Yoga reuses measured sizes, and no style has changed here that would make it ask again. It
    // only lets nodes with a measure function be marked.
    for (const { yoga, node } of this.placed.values()) if (this.isMeasured(node)) yoga.markDirty();
    this.update(this.nodes);
  }

  /** Within its parent. */
  frameOf({ family }: ShadowNode): Frame {
    // A view without a Yoga node, such as one inside a text, gets the frame of the whole surface.
    const {
      left: x,
      top: y,
      width,
      height,
    } = this.placed.get(family)?.yoga.getComputedLayout() ?? this.root.getComputedLayout();
    return { x, y, width, height };
  }

  /** What is left of it within its padding. */
  contentOf(node: ShadowNode): Frame {
    const { x, y, width, height } = this.frameOf(node);
    const yoga = this.placed.get(node.family)?.yoga;
    // A field 40 high with padding of 10 above and 11 below and no border keeps 19 for its
    // content.
    const side = (edge: Edge) => (yoga?.getComputedPadding(edge) ?? 0) + (yoga?.getComputedBorder(edge) ?? 0);
    const [left, top] = [side(Edge.Left), side(Edge.Top)];
    return {
      x: x + left,
      y: y + top,
      width: width - left - side(Edge.Right),
      height: height - top - side(Edge.Bottom),
    };
  }

  /** On the whole surface. */
  placeOf(node: ShadowNode): Frame {
    const frame = this.frameOf(node);
    // Yoga's places are relative to the parent, so the offsets of all ancestors are added. How far
    // a page is scrolled doesn't count.
    for (let yoga = this.placed.get(node.family)?.yoga.getParent(); yoga; yoga = yoga.getParent()) {
      frame.x += yoga.getComputedLeft();
      frame.y += yoga.getComputedTop();
    }
    return frame;
  }

  private isMeasured(node: ShadowNode): boolean {
    return node.viewName === 'RCTText' || isTextField(node) || node.viewName in OWN_SIZES;
  }

  private place(node: ShadowNode, rules: Rules): YogaNode {
    let placed = this.placed.get(node.family);
    if (!placed) {
      placed = { yoga: Yoga.Node.create(rules), node: NOTHING };
      this.placed.set(node.family, placed);
      if (this.isMeasured(node)) this.letMeasure(placed);
    }
    const { yoga, node: before } = placed;
    // The same object stands for an unchanged branch: nothing below it is looked at.
    if (before === node) return yoga;
    placed.node = node;
    applyStyle(yoga, stylesOf(node, this.window), stylesOf(before, this.window));
    // Yoga doesn't know the letters, so a changed text with the same style would keep its old
    // size.
    if (this.isMeasured(node)) yoga.markDirty();
    else if (node.viewName !== DRAWING) {
      const { viewName, props } = node;
      // The view itself keeps the rules from around it; only what lies in it is created with
      // these.
      const ownRules = viewName !== 'LayoutConformance' ? rules : props.mode === 'strict' ? strictRules : oldRules;
      this.setChildren(yoga, before.children, node.children, ownRules);
    }
    return yoga;
  }

  /**
   * With the same families in the same order the Yoga children stay where they are. Otherwise all
   * are taken out before any is put back, because Yoga refuses a child that still has a parent.
   */
  private setChildren(yoga: YogaNode, before: ShadowNode[], now: ShadowNode[], rules: Rules): void {
    const isSame = before.length === now.length && before.every(({ family }, index) => family === now[index]?.family);
    if (isSame) {
      for (const child of now) this.place(child, rules);
      return;
    }
    const kept = new Set(now.map(({ family }) => family));
    for (const child of before) {
      const childYoga = this.placed.get(child.family)?.yoga;
      if (childYoga) yoga.removeChild(childYoga);
      if (!kept.has(child.family)) this.release(child);
    }
    for (const [index, child] of now.entries()) yoga.insertChild(this.place(child, rules), index);
  }

  /**
   * Yoga's nodes lie outside the garbage collector's reach and must be freed by hand. Children of
   * a text or a drawing were never placed and end the descent.
   */
  private release({ family }: ShadowNode): void {
    const placed = this.placed.get(family);
    if (!placed) return;
    this.placed.delete(family);
    for (const child of placed.node.children) this.release(child);
    placed.yoga.free();
  }

  private letMeasure(placed: Placed): void {
    // Set once for each node: it reads `placed.node` when called, and so measures the latest view.
    placed.yoga.setMeasureFunc((width, widthMode, height, heightMode) => {
      const { width: ownWidth, height: ownHeight } = this.measure(
        placed.node,
        widthMode === MeasureMode.Undefined ? Infinity : width,
      );
      // A switch 51 wide gets 40 where at most 40 are free, and 60 where exactly 60 are asked for.
      const fit = (own: number, room: number, mode: MeasureMode) =>
        mode === MeasureMode.Exactly ? room : mode === MeasureMode.AtMost ? Math.min(own, room) : own;
      return { width: fit(ownWidth, width, widthMode), height: fit(ownHeight, height, heightMode) };
    });
  }

  private measure(node: ShadowNode, room: number): Size {
    const ownSize = OWN_SIZES[node.viewName];
    if (ownSize) return ownSize;
    if (isTextField(node)) return { width: 0, height: letterSizeOf(node, this.textScale) * LINE_HEIGHT };
    const { letters, lineHeight } = lettersOf(node, this.textScale);
    const { width, lines } = measureText(letters, room);
    // Five lines with `numberOfLines` 2 are as high as two; 0 or nothing sets no limit.
    return { width, height: lineHeight * Math.min(lines, Number(node.props.numberOfLines) || lines) };
  }
}
