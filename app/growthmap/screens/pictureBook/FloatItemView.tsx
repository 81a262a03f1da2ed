/*
 * Draws one item of the map at the slot in its node and plays two timelines on it. The entry runs
 * once to fade and bounce it in; the pulse runs when the parent grants a press, and its end calls
 * onOpen. So the page behind an item opens after the swelling, not on the touch itself.
 */
import { useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { useTimeline } from '../../widgets/useTimeline';
import type { FloatingContent } from './pictureBookGroups';

interface FloatItemViewProps {
  item: FloatingContent;
  index: number;
  /** Answers whether the item may open; only one does at a time. */
  onPress: () => boolean;
  /** It has answered the press. */
  onOpen: () => void;
}

const ENTRY_MS = 1500;
const PULSE_MS = 500;
const LATE_MS = 500;
const easing = Easing.inOut((part) => Easing.ease(part));

/** Something on the map: it floats in, and swells when it is pressed. */
export function FloatItemView({ item, index, onPress, onOpen }: FloatItemViewProps) {
  const { node, name, status, coverUrl, coverDarkUrl } = item;
  const [isSeen, setIsSeen] = useState(false);
  const [presses, setPresses] = useState(0);
  // Odd indexes start half a second later, so neighbours in the list don't float in together.
  const entry = useTimeline({ duration: ENTRY_MS, delay: index % 2 ? LATE_MS : 0, easing });
  const pulse = useTimeline({ trigger: presses, duration: PULSE_MS, easing, onEnd: onOpen });
  // The dark cover needs a status of '' or 'unlock' and a dark picture to show. The first press
  // turns it light for as long as the item stays mounted, even if the parent refuses to open it.
  const isDark = !isSeen && (status === '' || status === 'unlock') && coverDarkUrl !== '';

  const press = (): void => {
    setIsSeen(true);
    // A refused press leaves the counter alone, so no pulse starts and onOpen isn't called for it.
    if (onPress()) setPresses(presses + 1);
  };
  const opacity = entry.interpolate({ inputRange: [0, ENTRY_MS], outputRange: [0, 1] });
  // Overshoots twice: 1.2 at 1050 of 1500, back to 1 at 1200, 1.2 again at 1350, and 1 at the end.
  const scale = entry.interpolate({
    inputRange: [0, 0.7, 0.8, 0.9, 1].map((part) => part * ENTRY_MS),
    outputRange: [0, 1.2, 1, 1.2, 1],
  });
  const swelling = pulse.interpolate({ inputRange: [0, PULSE_MS / 2, PULSE_MS], outputRange: [1, 1.3, 1] });
  const { top, left, size } = node;
  // Leaves room for the name around the picture: a size of 50 gives a box 70 wide and at least 74
  // high.
  const box = { top, left, width: size + 20, minHeight: size + 24 };
  return (
    <Animated.View style={[styles.item, box, { opacity, transform: [{ scale }, { scale: swelling }] }]}>
      <Button accessibilityLabel={name} preventDoubleClick={false} style={styles.button} onPress={press}>
        <ImageView
          source={G_URI_IMAGE(isDark ? coverDarkUrl : coverUrl)}
          resizeMode="cover"
          style={[styles.cover, { width: size, height: size, borderRadius: size / 2 }]}
        />
        <Text noFit numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </Button>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  item: { position: 'absolute' },
  button: { alignItems: 'center' },
  cover: { overflow: 'hidden' },
  name: {
    marginTop: 4,
    fontSize: 11,
    lineHeight: 14,
    fontWeight: '600',
    textAlign: 'center',
    color: '#fff',
    textShadowColor: '#00000080',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
});
