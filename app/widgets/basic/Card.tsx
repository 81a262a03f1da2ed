import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework/style/ViewProps';

interface CardProps {
  children?: ReactNode;
  /** Texts and pictures keep their distance from the card's edge; rows do so by themselves. */
  isPadded?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What belongs together, on white. It keeps its distance from the page's edges and from the card above. */
export const Card = ({ children, isPadded = false, style }: CardProps) => (
  <View style={[styles.card, isPadded && styles.padded, style]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    marginTop: ViewProps.SPACE,
    marginHorizontal: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
    overflow: 'hidden',
  },
  padded: { padding: ViewProps.SPACE },
});
