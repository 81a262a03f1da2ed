import type { Screen } from '../native/screens.ts';
import { letterSizeOf, lettersOf } from './lettersOf.ts';
import { measureText } from './measureText.ts';
import type { ShadowNode } from './ShadowNode.ts';
import { type Frame, isTextField, type SurfaceLayout } from './SurfaceLayout.ts';

interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** What a view stands in. */
interface Surroundings {
  x: number;
  y: number;
  /** What can be seen of it, also by scrolling. */
  reachable: Area;
  /** Texts on different layers, such as a page and a sheet over it, may cover each other. */
  layer: object;
  isScrolled: boolean;
}

/** Widths of texts are estimates. */
const TOLERANCE = 4;
/** Less of a button can't be hit. */
const SMALLEST_BUTTON = 12;
/** Fewer characters say nothing where the rest is cut; a text of several lines needs more than one in each. */
const FEWEST_CHARACTERS = 3;
const FEWEST_IN_LINE = 1.5;
/** Of the size of its letters, what a line needs. */
const LEAST_LINE = 1.17;

const HIDDEN = [
  ['importantForAccessibility', 'no-hide-descendants'],
  ['accessibilityElementsHidden', true],
  ['display', 'none'],
  ['opacity', 0],
] as const;

const areaOf = ({ x, y, width, height }: Frame): Area => ({ left: x, top: y, right: x + width, bottom: y + height });
const common = (one: Area, other: Area): Area => ({
  left: Math.max(one.left, other.left),
  top: Math.max(one.top, other.top),
  right: Math.min(one.right, other.right),
  bottom: Math.min(one.bottom, other.bottom),
});
const isSmaller = ({ left, top, right, bottom }: Area, width: number, height = width): boolean =>
  right - left < width || bottom - top < height;

const isScrollView = ({ viewName }: ShadowNode): boolean => viewName.endsWith('ScrollView');
const stepsOf = ({ props: { transform } }: ShadowNode): [name: string, value: unknown][] =>
  Array.isArray(transform) ? transform.flatMap((step: object) => Object.entries(step)) : [];
/** An animation has it elsewhere, or turned. */
const isTransformed = (node: ShadowNode): boolean =>
  stepsOf(node).some(([name, value]) => value !== (name.startsWith('scale') ? 1 : 0));

const textIn = ({ viewName, props, children }: ShadowNode): string =>
  viewName === 'RCTRawText' ? String(props.text) : children.map(textIn).join(' ');

/** Names the texts and buttons of a surface that a parent can't read or reach, however far the page is scrolled. */
export function findLayoutFaults(nodes: ShadowNode[], layout: SurfaceLayout, screen: Screen, textScale = 1): string[] {
  const faults = new Set<string>();
  const drawn: (Area & { text: string; layer: object })[] = [];
  const note = (what: string, fault: string): void =>
    void faults.add(`"${what.replace(/\s+/g, ' ').trim().slice(0, 30)}" ${fault}`);

  function checkText(node: ShadowNode, { x, y, reachable, layer }: Surroundings): void {
    const text = textIn(node);
    if (!text.trim()) return;
    const { letters, lineHeight } = lettersOf(node, textScale);
    const frame = layout.contentOf(node);
    const { width, height } = frame;
    const { fullWidth, width: own, lines } = measureText(letters, width);
    const shownLines = Math.min(lines, Number(node.props.numberOfLines) || lines);
    const fewest = shownLines < lines ? Math.min(text.length, FEWEST_CHARACTERS) : FEWEST_IN_LINE;
    const narrowest = fewest * Math.max(...letters.map(({ size }) => size));
    if (width < 1 || height < 1) return note(text, 'has no room');
    if (fullWidth > width + TOLERANCE && width < narrowest)
      return note(text, `is squeezed to ${Math.round(width)} points`);
    if (height < shownLines * lineHeight * 0.8) return note(text, 'has lines that are cut');

    const gap = { center: (width - own) / 2, right: width - own }[String(node.props.textAlign)] ?? 0;
    const area = areaOf({ x: x + frame.x + gap, y: y + frame.y, width: own, height });
    const seen = common(area, reachable);
    if (isSmaller(seen, 1)) note(text, "can't be scrolled to");
    else if (isSmaller(seen, own - TOLERANCE, height * 0.75)) note(text, 'is cut');
    for (const other of drawn) {
      const covers = other.layer === layer && !isSmaller(common(other, area), TOLERANCE);
      if (covers) note(text, `covers "${other.text.slice(0, 20)}"`);
    }
    drawn.push({ ...area, text, layer });
  }

  function checkButton({ props, ...node }: ShadowNode, area: Area, { reachable, isScrolled }: Surroundings): void {
    const name = String(props.accessibilityLabel ?? textIn({ props, ...node }));
    const middle = (area.top + area.bottom) / 2;
    const isUnderBar = middle < screen.insets.top || middle > screen.height - screen.insets.bottom;
    if (isSmaller(common(area, reachable), SMALLEST_BUTTON)) note(name, "can't be hit");
    else if (isUnderBar && !isScrolled) note(name, "lies under the phone's bars");
  }

  /** Phones cut letters where a field's own padding leaves them no room. */
  function checkField(node: ShadowNode): void {
    const letterSize = letterSizeOf(node, textScale);
    const { height } = layout.contentOf(node);
    const name = String(node.props.accessibilityLabel ?? node.props.placeholder ?? 'A text field');
    if (height < letterSize * LEAST_LINE)
      note(name, `leaves ${Math.round(height)} points for letters of ${Math.round(letterSize)}`);
  }

  /** What the views in it stand in. */
  function enter(node: ShadowNode, frame: Frame, around: Surroundings): Surroundings {
    const { viewName, props, children } = node;
    const area = areaOf(frame);
    const clips = props.overflow === 'hidden' || isScrollView(node);
    const reachable = clips ? common(area, around.reachable) : around.reachable;
    const fillsScreen = frame.width >= screen.width && frame.height >= screen.height / 2;
    const isLayer =
      isScrollView(node) ||
      /Modal|RNSScreen$/.test(viewName) ||
      (props.position === 'absolute' && (props.backgroundColor !== undefined || fillsScreen));
    const inside = { ...around, x: frame.x, y: frame.y, reachable, layer: isLayer ? node : around.layer };
    const content = children.at(-1);
    if (!isScrollView(node) || !content || isSmaller(reachable, SMALLEST_BUTTON)) return inside;
    const whole = areaOf({ ...frame, ...sizeOf(content) });
    const { left, right, top, bottom } = whole;
    const isAcross = props.flexDirection === 'row';
    if (isAcross) return { ...inside, reachable: { ...reachable, left, right } };
    return { ...inside, reachable: { ...reachable, top, bottom }, isScrolled: true };
  }

  function sizeOf(node: ShadowNode) {
    const { width, height } = layout.frameOf(node);
    return { width, height };
  }

  function visit(node: ShadowNode, around: Surroundings): void {
    const { viewName, props, children } = node;
    if (HIDDEN.some(([name, value]) => props[name] === value) || isTransformed(node)) return;
    if (viewName === 'RCTText') return checkText(node, around);
    if (isTextField(node)) return checkField(node);
    // A text that is too long for its place moves through it.
    if (props.overflow === 'scroll' && !isScrollView(node)) return;
    const own = layout.frameOf(node);
    const frame = { ...own, x: own.x + around.x, y: own.y + around.y };
    const area = areaOf(frame);
    // A header that moves with the list under it.
    const isMovable = stepsOf(node).some(([name]) => name === 'translateY');
    const { top, bottom } = area;
    const place = isMovable ? { ...around, reachable: { ...around.reachable, top, bottom }, isScrolled: true } : around;
    if (props.onClick) checkButton(node, area, place);
    const inside = enter(node, frame, place);
    // Of a single line of tags those stay away that find no room in it.
    const isOneLine = props.flexWrap === 'wrap' && props.overflow === 'hidden';
    for (const child of children) if (!isOneLine || layout.frameOf(child).y < own.height) visit(child, inside);
  }

  const reachable = areaOf({ ...screen, x: 0, y: 0 });
  for (const node of nodes) visit(node, { x: 0, y: 0, reachable, layer: screen, isScrolled: false });
  return [...faults];
}
