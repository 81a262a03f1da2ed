/*
 * Shows a medal's picture at rest in front of a halo that is animated once after mounting. Two
 * animated values drive the halo's transform one after the other, first its size and then its
 * turn. With reduced motion the halo stands at its final size from the start.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ON_ANIMATION_THREAD } from '@/framework/style/animation';
import { useReducedMotion } from '@/framework/style/useReducedMotion';
import { ImageView } from '@/widgets/basic/ImageView';

interface MedalHaloProps {
  coverUrl: string;
}

const timing = (duration: number, delay = 0) => ({
  toValue: 1,
  duration,
  delay,
  // Constant speed; the default of Animated.timing would ease in and out.
  easing: (progress: number) => progress,
  ...ON_ANIMATION_THREAD,
});

/** The medal in its halo, which opens and then turns once. */
export function MedalHalo({ coverUrl }: MedalHaloProps) {
  const isStill = useReducedMotion();
  // A value of 1 maps to scale 1 below, so a still halo has its full size without any animation.
  const [scale] = useState(() => new Animated.Value(isStill ? 1 : 0));
  const [rotation] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isStill) return undefined;
    // The halo waits 500 ms, opens for 1000 ms and turns for 2000 ms, so it rests after 3.5
    // seconds.
    const motion = Animated.sequence([
      Animated.timing(scale, timing(1000, 500)),
      Animated.timing(rotation, timing(2000)),
    ]);
    motion.start();
    // Ends the motion when the medal leaves the screen or the setting changes.
    return () => motion.stop();
  }, [isStill, scale, rotation]);

  // The size overshoots: 0.5 at the start, 1.2 halfway and 1 at the end; a value of 0.25 gives
  // 0.85. The turn ends at 360 degrees, which looks the same as 0.
  const transform = [
    { scale: scale.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0.5, 1.2, 1] }) },
    { rotate: rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) },
  ];
  return (
    <View style={styles.place}>
      <Animated.View style={[styles.halo, { transform }]}>
        <ImageView source={G_IMAGE('icon_medal_aureole.png')} style={styles.aureole} />
      </Animated.View>
      <ImageView source={G_URI_IMAGE(coverUrl)} style={styles.medal} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: 260, height: 260, alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute' },
  aureole: { width: 260, height: 260 },
  medal: { width: 150, height: 150 },
});
