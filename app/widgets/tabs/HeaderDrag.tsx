import { type ReactNode, useRef } from 'react';
import { Animated, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';

interface HeaderDragProps {
  /** Runs on when the header is let go, until a finger stops it. */
  run: Animated.Value;
  getOffset: () => number;
  scrollTo: (offset: number) => void;
  children: ReactNode;
}

/** A header that takes touches lies over the page: what is dragged on it scrolls the page all the same. */
export function HeaderDrag({ run, getOffset, scrollTo, children }: HeaderDragProps) {
  const start = useRef(0);
  const pan = usePanGesture({
    runOnJS: true,
    activeOffsetY: [-8, 8],
    failOffsetX: [-16, 16],
    onBegin: () => {
      run.stopAnimation();
      start.current = getOffset();
    },
    onUpdate: ({ translationY }) => run.setValue(start.current - translationY),
    onDeactivate: ({ velocityY }) => {
      Animated.decay(run, { velocity: -velocityY / 1000, useNativeDriver: false }).start();
    },
  });
  // Only browsers report it.
  const wheel = {
    onWheel: ({ deltaY }: { deltaY: number }) => {
      run.stopAnimation();
      scrollTo(getOffset() + deltaY);
    },
  };
  return (
    <GestureDetector gesture={pan}>
      <View {...wheel}>{children}</View>
    </GestureDetector>
  );
}
