import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';

interface HeaderDragProps {
  getOffset: () => number;
  scrollTo: (offset: number) => void;
  children: ReactNode;
}

/** A header that takes touches lies over the page: what is dragged on it scrolls the page all the same. */
export function HeaderDrag({ getOffset, scrollTo, children }: HeaderDragProps) {
  const start = useRef(0);
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const listener = offset.addListener(({ value }) => scrollTo(value));
    return () => offset.removeListener(listener);
  }, [offset, scrollTo]);

  const pan = usePanGesture({
    runOnJS: true,
    activeOffsetY: [-8, 8],
    failOffsetX: [-16, 16],
    onBegin: () => {
      offset.stopAnimation();
      start.current = getOffset();
    },
    onUpdate: ({ translationY }) => offset.setValue(start.current - translationY),
    onDeactivate: ({ velocityY }) => {
      Animated.decay(offset, { velocity: -velocityY / 1000, useNativeDriver: false }).start();
    },
  });
  // Only browsers report it.
  const wheel = {
    onWheel: ({ deltaY }: { deltaY: number }) => {
      offset.stopAnimation();
      scrollTo(getOffset() + deltaY);
    },
  };
  return (
    <GestureDetector gesture={pan}>
      <View {...wheel}>{children}</View>
    </GestureDetector>
  );
}
