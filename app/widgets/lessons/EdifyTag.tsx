/*
 * Draws a text as a one-line pill: a plain view, or a button with the same look when a press
 * handler comes with it. The text doubles as the button's accessibility label.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';

interface EdifyTagProps {
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
}

/** One small label in a row of tags. */
export const EdifyTag = memo(function EdifyTag({ text, style, textStyle, onPress }: EdifyTagProps) {
  // Tags come from the server as they are; some lists hold numbers.
  if (typeof text !== 'string') return null;
  const label = (
    <Text numberOfLines={1} style={[styles.text, textStyle]}>
      {text}
    </Text>
  );
  // Without a handler the tag stays a plain view, so it takes no taps and isn't announced as a
  // button.
  if (!onPress) return <View style={[styles.tag, style]}>{label}</View>;
  return (
    <Button accessibilityLabel={text} style={[styles.tag, style]} onPress={onPress}>
      {label}
    </Button>
  );
});

/**
 * The radius is half of the height of 25, so both ends are half circles.
 */
const styles = StyleSheet.create({
  tag: {
    height: 25,
    maxWidth: '100%',
    paddingHorizontal: 6,
    borderRadius: 12.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ViewProps.COLOR_BG,
  },
  text: { fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
});
