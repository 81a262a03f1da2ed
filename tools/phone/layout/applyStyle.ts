/*
 * Translates React Native's style props into calls of Yoga's setters. A table holds one function
 * for each style name; the loops below it add the names that are made of a kind and a side.
 * `applyStyle` compares a view's former props with its present ones and calls the table only for
 * those that differ. Since a Yoga node remembers what was set, each function must also be able to
 * take a style back when its value is gone.
 */
import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  Overflow,
  PositionType,
  Wrap,
  type Node as YogaNode,
} from 'yoga-layout';

type Length = number | 'auto' | `${number}%` | undefined;
type Apply = (yoga: YogaNode, value: unknown) => void;

/**
 * The keys are the endings of style names, as in `marginLeft` or `paddingHorizontal`.
 */
const EDGES = {
  '': Edge.All,
  Left: Edge.Left,
  Top: Edge.Top,
  Right: Edge.Right,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
};

const ALIGNMENTS: Record<string, Align> = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};

/**
 * Numbers, percentages and `auto` go through as they are; null becomes undefined, which unsets the
 * style.
 */
const length =
  (set: (yoga: YogaNode, value: Length) => void): Apply =>
  (yoga, value) =>
    set(yoga, (value ?? undefined) as Length);
/**
 * Whatever isn't a number unsets the style, even a string such as "2".
 */
const figure =
  (set: (yoga: YogaNode, value: number | undefined) => void): Apply =>
  (yoga, value) =>
    set(yoga, typeof value === 'number' ? value : undefined);
/**
 * A value that is missing or unknown sets the default, so a removed `flexDirection: 'row'` leads
 * back to a column.
 */
const choice =
  <Choice>(choices: Record<string, Choice>, byDefault: Choice, set: (yoga: YogaNode, value: Choice) => void): Apply =>
  (yoga, value) =>
    set(yoga, choices[String(value)] ?? byDefault);

/**
 * Props without an entry here, such as colors, have no effect on the layout. The defaults must be
 * those of React Native, since they are set whenever a style is removed.
 */
const styles: Record<string, Apply> = {
  width: length((yoga, value) => yoga.setWidth(value)),
  height: length((yoga, value) => yoga.setHeight(value)),
  minWidth: length((yoga, value) => yoga.setMinWidth(value as number)),
  minHeight: length((yoga, value) => yoga.setMinHeight(value as number)),
  maxWidth: length((yoga, value) => yoga.setMaxWidth(value as number)),
  maxHeight: length((yoga, value) => yoga.setMaxHeight(value as number)),
  flexBasis: length((yoga, value) => yoga.setFlexBasis(value)),
  gap: length((yoga, value) => yoga.setGap(Gutter.All, value as number)),
  rowGap: length((yoga, value) => yoga.setGap(Gutter.Row, value as number)),
  columnGap: length((yoga, value) => yoga.setGap(Gutter.Column, value as number)),
  flex: figure((yoga, value) => yoga.setFlex(value)),
  flexGrow: figure((yoga, value) => yoga.setFlexGrow(value)),
  flexShrink: figure((yoga, value) => yoga.setFlexShrink(value)),
  aspectRatio: figure((yoga, value) => yoga.setAspectRatio(value)),
  alignItems: choice(ALIGNMENTS, Align.Stretch, (yoga, value) => yoga.setAlignItems(value)),
  alignSelf: choice(ALIGNMENTS, Align.Auto, (yoga, value) => yoga.setAlignSelf(value)),
  alignContent: choice(ALIGNMENTS, Align.FlexStart, (yoga, value) => yoga.setAlignContent(value)),
  display: choice({ none: Display.None, contents: Display.Contents }, Display.Flex, (yoga, value) =>
    yoga.setDisplay(value),
  ),
  flexDirection: choice(
    { row: FlexDirection.Row, 'row-reverse': FlexDirection.RowReverse, 'column-reverse': FlexDirection.ColumnReverse },
    FlexDirection.Column,
    (yoga, value) => yoga.setFlexDirection(value),
  ),
  flexWrap: choice({ wrap: Wrap.Wrap, 'wrap-reverse': Wrap.WrapReverse }, Wrap.NoWrap, (yoga, value) =>
    yoga.setFlexWrap(value),
  ),
  justifyContent: choice(
    {
      center: Justify.Center,
      'flex-end': Justify.FlexEnd,
      'space-between': Justify.SpaceBetween,
      'space-around': Justify.SpaceAround,
      'space-evenly': Justify.SpaceEvenly,
    },
    Justify.FlexStart,
    (yoga, value) => yoga.setJustifyContent(value),
  ),
  overflow: choice({ hidden: Overflow.Hidden, scroll: Overflow.Scroll }, Overflow.Visible, (yoga, value) =>
    yoga.setOverflow(value),
  ),
  position: choice(
    { absolute: PositionType.Absolute, static: PositionType.Static },
    PositionType.Relative,
    (yoga, value) => yoga.setPositionType(value),
  ),
};

// `Left`, for example, adds `marginLeft`, `paddingLeft` and `borderLeftWidth`. This has to run
// before the first call of `applyStyle`.
for (const [side, edge] of Object.entries(EDGES)) {
  styles[`margin${side}`] = length((yoga, value) => yoga.setMargin(edge, value));
  styles[`padding${side}`] = length((yoga, value) => yoga.setPadding(edge, value as number));
  styles[`border${side}Width`] = figure((yoga, value) => yoga.setBorder(edge, value));
}
/**
 * Positions are set here by single sides or by `inset`, not by axis, so the two axes are left out.
 */
const { Horizontal: _horizontal, Vertical: _vertical, ...CORNERS } = EDGES;
for (const [side, edge] of Object.entries(CORNERS)) {
  // `Left` becomes `left`. Yoga has a call of its own for `auto`.
  styles[side.toLowerCase() || 'inset'] = length((yoga, value) =>
    value === 'auto' ? yoga.setPositionAuto(edge) : yoga.setPosition(edge, value),
  );
}

/** Hands over what has changed of a view's place and size. */
export function applyStyle(yoga: YogaNode, props: Record<string, unknown>, previous: Record<string, unknown>): void {
  // Names from both sides are needed: when `{ width: 100, flex: 1 }` becomes `{ flex: 1 }`,
  // `width` is only found among the former props and is unset, while `flex` isn't touched.
  for (const name of new Set([...Object.keys(previous), ...Object.keys(props)])) {
    if (props[name] !== previous[name]) styles[name]?.(yoga, props[name]);
  }
}
