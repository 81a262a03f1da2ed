import { type ReactNode, useRef } from 'react';
import {
  GestureDetector,
  useNativeGesture,
  usePanGesture,
  useSimultaneousGestures,
} from 'react-native-gesture-handler';
import { PullLayers } from './PullLayers';
import { type PullProps, usePull } from './usePull';

interface PullAreaProps extends PullProps {
  isAtTop: () => boolean;
  /** How much of the list's top lies under something else. */
  top?: number;
  children: ReactNode;
}

/** Draws its list with the app's own refresh header above it. The list must not bounce. */
export function PullArea({ isAtTop, top, children, refreshing, onRefresh }: PullAreaProps) {
  const { pull, status } = usePull({ refreshing, onRefresh });
  const pullStart = useRef(0);
  const pan = usePanGesture({
    runOnJS: true,
    activeOffsetY: 10,
    failOffsetX: [-20, 20],
    onUpdate: ({ translationY }) => {
      // The finger may have scrolled the list to its top before it pulls.
      if (!pull.isPulled && !isAtTop()) pullStart.current = translationY;
      else pull.move(translationY - pullStart.current);
    },
    onFinalize: () => {
      pullStart.current = 0;
      pull.release();
    },
  });
  const scroll = useNativeGesture({});
  const both = useSimultaneousGestures(pan, scroll);
  return (
    <PullLayers offset={pull.offset} status={status} top={top}>
      <GestureDetector gesture={both}>{children}</GestureDetector>
    </PullLayers>
  );
}
