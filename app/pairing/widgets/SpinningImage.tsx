import { useEffect, useState } from 'react';
import { Animated, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { ON_ANIMATION_THREAD } from '@/framework/style/animation';
import { useReducedMotion } from '@/framework/style/useReducedMotion';

const TURN_MS = 1500;

interface SpinningImageProps {
  source: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
}

/** A picture that keeps turning. */
export function SpinningImage({ source, style }: SpinningImageProps) {
  const [turn] = useState(() => new Animated.Value(0));
  const isStill = useReducedMotion();
  useEffect(() => {
    if (isStill) return;
    const timing = {
      toValue: 1,
      duration: TURN_MS,
      easing: (part: number) => part,
      ...ON_ANIMATION_THREAD,
    };
    const turning = Animated.loop(Animated.timing(turn, timing));
    turning.start();
    return () => turning.stop();
  }, [isStill, turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['359deg', '0deg'] });
  return <Animated.Image source={source} style={[style, { transform: [{ rotate }] }]} />;
}
