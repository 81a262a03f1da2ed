import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework/style/ViewProps';
import { Button, type ButtonProps } from './Button';

/** With `onPress` all of it is a button. */
interface CardProps extends ButtonProps {
  /** Texts and pictures keep their distance from the card's edge; rows do so by themselves. */
  isPadded?: boolean;
  /** What it stands in keeps the distances, such as a row of cards. */
  isInset?: boolean;
}

/** What belongs together, on white. It keeps its distance from the page's edges and from the card above. */
export function Card({ children, isPadded = false, isInset = false, style, ...button }: CardProps) {
  const look = [styles.card, !isInset && styles.apart, isPadded && styles.padded, style];
  if (!button.onPress) return <View style={look}>{children}</View>;
  return (
    <Button {...button} style={look}>
      {children}
    </Button>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: ViewProps.CORNER, backgroundColor: ViewProps.BG_COLOR_2, overflow: 'hidden' },
  apart: { marginTop: ViewProps.SPACE, marginHorizontal: ViewProps.SPACE },
  padded: { padding: ViewProps.SPACE },
});
