/*
 * Puts a small coloured bar, a title of one line and an optional component side by side.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';

interface GroupHeaderProps {
  title?: string;
  style?: StyleProp<ViewStyle>;
  /** As high as its content. */
  fitHeight?: boolean;
  /**
   * Comes after the bar's own style, so it can change its size or colour.
   */
  leftViewStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** At the right end. */
  component?: ReactNode;
}

/** The title row of a section. */
export function GroupHeader({
  title,
  style,
  fitHeight = false,
  leftViewStyle,
  textStyle,
  component,
}: GroupHeaderProps) {
  // Later styles win: the fixed height applies only without `fitHeight`, and a height in `style`
  // replaces it.
  return (
    <View style={[styles.row, !fitHeight && styles.height, style]}>
      <View style={[styles.bar, leftViewStyle]} />
      <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, textStyle]}>
        {title}
      </Text>
      {component}
    </View>
  );
}

/**
 * The title takes the free width, which pushes the component to the right end; its minimum width
 * keeps a wide component from squeezing it away.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: ViewProps.BG_COLOR_2 },
  height: { height: 44 },
  bar: { width: 4, height: 16, marginRight: 5, borderRadius: 2, backgroundColor: ViewProps.COLOR_MAIN },
  title: { flex: 1, minWidth: '30%', fontSize: 17, color: ViewProps.COLOR_TITLE },
});
