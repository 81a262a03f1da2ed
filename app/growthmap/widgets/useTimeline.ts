import { useEffect, useRef, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { ON_ANIMATION_THREAD } from '@/framework/style/animation';
import { useReducedMotion } from '@/framework/style/useReducedMotion';
import { callSafely } from '@/framework/utils/listeners';

interface TimelineOptions {
  /** In milliseconds. */
  duration: number;
  /** It runs from the start whenever this changes to something true. */
  trigger?: boolean | number;
  delay?: number;
  easing?: EasingFunction;
  onEnd?: () => void;
}

export const linear: EasingFunction = (part) => part;

/**
 * A value that goes from 0 to `duration` in as many milliseconds; what moves is interpolated from it, so that all of it
 * keeps step. Whoever wants less motion sees the end at once.
 */
export function useTimeline(options: TimelineOptions): Animated.Value {
  const { duration, trigger = true, delay = 0, easing = linear } = options;
  const [time] = useState(() => new Animated.Value(0));
  const isStill = useReducedMotion();
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });

  useEffect(() => {
    if (!trigger) return undefined;
    // A phone tells of the end by itself, and a fault there would close the app.
    const end = (): void => callSafely(() => latest.current.onEnd?.());
    time.setValue(isStill ? duration : 0);
    if (isStill) return end();
    const timing = { toValue: duration, duration, delay, easing, ...ON_ANIMATION_THREAD };
    const animation = Animated.timing(time, timing);
    animation.start(({ finished }) => finished && end());
    return () => animation.stop();
  }, [trigger, isStill, time, duration, delay, easing]);
  return time;
}
