import { Animated, StyleSheet, View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';
import { useTimeline } from '../../widgets/useTimeline';

/** The first one comes last as well, so that nobody sees where the journey begins anew. */
const SKIES = [
  G_IMAGE('subject_pic_book_bg_1.png'),
  G_IMAGE('subject_pic_book_bg_2.png'),
  G_IMAGE('subject_pic_book_bg_3.png'),
  G_IMAGE('subject_pic_book_bg_4.png'),
  G_IMAGE('subject_pic_book_bg_1.png'),
];

const TRAVEL_MS = 2000;

/** The worlds that the child travels through. Each flight leads past all of them. */
export function BackgroundAnimationView({ flight }: { flight: number }) {
  const time = useTimeline({ trigger: flight, duration: TRAVEL_MS, delay: 2000 });
  const translateY = time.interpolate({
    inputRange: [0, 600, 1000, 1400, TRAVEL_MS],
    outputRange: [-4, -3, -2, -1, 0].map((skies) => skies * G_WIN_HEIGHT),
  });
  return (
    <View pointerEvents="none" style={styles.window}>
      <Animated.View style={{ transform: [{ translateY }] }}>
        {SKIES.map((sky, index) => (
          <ImageView key={index} source={sky} resizeMode="stretch" style={styles.sky} />
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  sky: { width: G_WIN_WIDTH, height: G_WIN_HEIGHT },
});
