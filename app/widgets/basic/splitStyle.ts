import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/** What decides a box's size and its place among its neighbours. */
const PLACE_KEYS = new Set(
  [
    'flex flexGrow flexShrink flexBasis alignSelf aspectRatio position zIndex display',
    'width minWidth maxWidth height minHeight maxHeight',
    'top bottom left right start end inset',
    'margin marginTop marginBottom marginLeft marginRight marginStart marginEnd marginHorizontal marginVertical',
  ].flatMap((line) => line.split(' ')),
);

/** The style of one box, for two that lie in each other: the outer one takes the place, the inner one the look. */
export function splitStyle(style: StyleProp<ViewStyle>): { place: ViewStyle; look: ViewStyle } {
  const place: Record<string, unknown> = {};
  const look: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(StyleSheet.flatten(style) ?? {})) {
    (PLACE_KEYS.has(key) ? place : look)[key] = value;
  }
  return { place, look };
}
