/*
 * Turns a dialog's title into a centred header, a ready-made element or nothing at all.
 */
import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { isEmptyText } from './isEmptyText';

interface DialogTitleProps {
  /** A ready-made element is shown as it is. */
  title?: ReactNode;
  style?: StyleProp<TextStyle>;
}

export function DialogTitle({ title, style }: DialogTitleProps) {
  // Returning null leaves no empty line and no margin above the content.
  if (isEmptyText(title)) return null;
  // An element gets neither the header role nor `style`, so it has to bring its own.
  if (isValidElement(title)) return title;
  return (
    <Text accessibilityRole="header" style={[styles.title, style]}>
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({
  title: {
    marginHorizontal: 15,
    textAlign: 'center',
    fontSize: 17,
    fontWeight: '600',
    color: ViewProps.COLOR_TITLE,
  },
});
