import { useEffect, useState } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '@/framework';
import { ON_ANIMATION_THREAD } from '@/framework/style/animation';

interface TextTickerProps {
  children: string;
  style?: StyleProp<TextStyle>;
  /** A short text stands at the left, not in the middle. */
  isAtLeft?: boolean;
}

/** The time that one character takes to pass. */
const CHARACTER_MS = 600;
const WAIT_MS = 1000;
const SPACE_BETWEEN = 50;
/** A text only this much too long swings to its end and back. */
const SLIGHTLY_TOO_LONG = 1.2;

/** One line of text; one too long for its place moves through it. */
export function TextTicker({ children, style, isAtLeft = false }: TextTickerProps) {
  const [boxWidth, setBoxWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  const [offset] = useState(() => new Animated.Value(0));
  const isTooLong = boxWidth > 0 && textWidth > boxWidth + 1;
  const swings = textWidth <= boxWidth * SLIGHTLY_TOO_LONG;

  useEffect(() => {
    if (!isTooLong) return undefined;
    const way = swings ? textWidth - boxWidth : textWidth + SPACE_BETWEEN;
    const duration = (way / textWidth) * children.length * CHARACTER_MS;
    const moveTo = (toValue: number) =>
      Animated.timing(offset, {
        toValue,
        duration,
        delay: WAIT_MS,
        easing: (progress) => progress,
        isInteraction: false,
        ...ON_ANIMATION_THREAD,
      });
    const animation = Animated.loop(swings ? Animated.sequence([moveTo(-way), moveTo(0)]) : moveTo(-way));
    animation.start();
    return () => {
      animation.stop();
      offset.setValue(0);
    };
  }, [isTooLong, swings, boxWidth, textWidth, children, offset]);

  return (
    <View
      accessible
      accessibilityLabel={children}
      style={[styles.box, (isTooLong || isAtLeft) && styles.fromLeft]}
      onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[styles.line, { transform: [{ translateX: offset }] }]}>
        <Text style={[styles.text, style]} onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}>
          {children}
        </Text>
        {isTooLong && !swings && <Text style={[styles.text, style, styles.next]}>{children}</Text>}
      </Animated.View>
    </View>
  );
}

/** Phones measure a text at most as wide as its place, unless that scrolls. Browsers would show bars there. */
const FULL_LENGTH = Platform.OS === 'web' ? 'hidden' : 'scroll';

const styles = StyleSheet.create({
  box: { width: '100%', flexDirection: 'row', justifyContent: 'center', overflow: FULL_LENGTH },
  fromLeft: { justifyContent: 'flex-start' },
  line: { flexDirection: 'row', flexShrink: 0, overflow: FULL_LENGTH },
  text: { flexShrink: 0 },
  next: { marginLeft: SPACE_BETWEEN },
});
