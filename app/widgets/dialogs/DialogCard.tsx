/*
 * Puts its children into a rounded box that clips them at its corners.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';

interface DialogCardProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The white card that questions and inputs stand on. */
export function DialogCard({ style, children }: DialogCardProps) {
  // The width is worked out on each render, while the style sheet is built once. The caller's
  // style comes last, so it can override both.
  return <View style={[styles.card, { width: G_PD_WIDTH(280) }, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    paddingTop: 20,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
});
