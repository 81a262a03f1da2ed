/*
 * Lets the child call for the next group by pressing a floating button. A press goes out through
 * onFloatPress, the parent raises flight, and that number triggers the timeline from which height,
 * size and tilt are read. Bobbing has its own endless loop and is added on top of the flight.
 */
import { type ReactNode, useContext, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { PageShownContext } from '@/framework/screen/PageShown';
import { ON_ANIMATION_THREAD } from '@/framework/style/animation';
import { useReducedMotion } from '@/framework/style/useReducedMotion';
import { Button } from '@/widgets/basic/Button';
import { linear, useTimeline } from '../../widgets/useTimeline';

interface FloatAnimationViewProps {
  label: string;
  /** Counts the flights; it is up in the air while one lasts. */
  flight: number;
  onFloatPress: () => void;
  children: ReactNode;
}

const BOB_MS = 1000;
const FLIGHT_MS = 4500;

/** It bobs as long as somebody looks. */
function useBobbing(): Animated.AnimatedInterpolation<number> {
  const [bob] = useState(() => new Animated.Value(0));
  const isShown = useContext(PageShownContext);
  const isStill = useReducedMotion() || !isShown;
  useEffect(() => {
    if (isStill) return undefined;
    // An endless loop that counted as an interaction would hold up work queued for after
    // interactions.
    const timing = { toValue: 1, duration: BOB_MS, easing: linear, isInteraction: false };
    const bobbing = Animated.loop(Animated.timing(bob, { ...timing, ...ON_ANIMATION_THREAD }));
    bobbing.start();
    return () => bobbing.stop();
  }, [bob, isStill]);
  return bob.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 10, 0] });
}

/** Bobs, and flies off when it is pressed: it grows, shakes, rises and comes back. */
export function FloatAnimationView({ label, flight, onFloatPress, children }: FloatAnimationViewProps) {
  // The last flight that has ended. While flight is 1 and landed still 0, presses are ignored;
  // onEnd makes them equal again.
  const [landed, setLanded] = useState(0);
  const time = useTimeline({ trigger: flight, duration: FLIGHT_MS, onEnd: () => setLanded(flight) });
  const move = (inputRange: number[], outputRange: number[]) =>
    time.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  // One timeline carries successive phases: growing until 800 ms, shaking until 2000, rising 150
  // points until 3500, then sinking back until 4500. Clamping keeps a phase at its end value
  // outside its own range.
  const transform = [
    { translateY: useBobbing() },
    { translateY: move([2000, 2500, 2700, 2850, 3000, 3500, FLIGHT_MS], [0, -19, -51, -92, -150, -150, 0]) },
    { scale: move([0, 200, 400, 600, 800], [1, 1.5, 2.5, 1.5, 1]) },
    {
      rotate: time.interpolate({
        inputRange: [800, 1502, 1684, 1812, 1914, 2000],
        outputRange: ['0deg', '30deg', '-30deg', '30deg', '-30deg', '0deg'],
        extrapolate: 'clamp',
      }),
    },
  ];
  return (
    <Animated.View style={{ transform }}>
      <Button accessibilityLabel={label} onPress={() => flight === landed && onFloatPress()}>
        {children}
      </Button>
    </Animated.View>
  );
}
