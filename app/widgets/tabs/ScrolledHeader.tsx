import { type ReactNode, useEffect, useMemo, useReducer } from 'react';
import { Animated, StyleSheet } from 'react-native';

interface ScrolledHeaderProps {
  scrollY: Animated.Value;
  /** How far it can be scrolled away. */
  collapse: number;
  children: ReactNode;
}

/** The header doesn't move any more. */
const STANDS_MS = 100;

/**
 * Moves with the pages below it. Phones do that by themselves, and then look for its buttons where it was drawn last:
 * the finger seems to have left a button that it touches. So it is drawn anew wherever it comes to stand.
 */
export function ScrolledHeader({ scrollY, collapse, children }: ScrolledHeaderProps) {
  const [, drawAnew] = useReducer((drawings: number) => drawings + 1, 0);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const listener = scrollY.addListener(() => {
      clearTimeout(timer);
      timer = setTimeout(drawAnew, STANDS_MS);
    });
    return () => {
      clearTimeout(timer);
      scrollY.removeListener(listener);
    };
  }, [scrollY]);
  const translateY = useMemo(
    () =>
      scrollY.interpolate({
        inputRange: [0, Math.max(1, collapse)],
        outputRange: [0, -collapse],
        extrapolate: 'clamp',
      }),
    [scrollY, collapse],
  );
  return (
    <Animated.View pointerEvents="box-none" style={[styles.header, { transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ header: { position: 'absolute', top: 0, left: 0, right: 0 } });
