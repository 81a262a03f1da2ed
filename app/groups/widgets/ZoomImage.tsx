/*
 * Shows one picture that follows the fingers without a render for each move. Both gestures note
 * where they begin in start, then pass their changes to show, which limits them, stores the result
 * in now and sets the animated values. React state holds only the loading status, which puts a
 * cover or a failure text over the picture.
 */
import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture, usePinchGesture, useSimultaneousGestures } from 'react-native-gesture-handler';
import { useHWContext } from '@/framework';
import { useSwipeLock } from '@/framework/screen/useSwipeLock';
import { Empty } from '@/widgets/basic/Empty';
import { Image } from '@/widgets/basic/Image';
import { LoadingCover } from '@/widgets/lists/LoadingView';

interface ZoomImageProps {
  url: string;
  onSwipeDown: () => void;
}

const WHOLE = { scale: 1, x: 0, y: 0 };
const LARGEST = 4;
const CLOSES_AFTER = 120;

/**
 * Keeps a value between -most and most; with most at 0 the result is 0.
 */
const clamp = (value: number, most: number): number => Math.max(-most, Math.min(value, most));

/** A picture in full size: two fingers zoom it, one moves it. While it isn't zoomed, a swipe down puts it away. */
export function ZoomImage({ url, onSwipeDown }: ZoomImageProps) {
  const { width, height } = useHWContext();
  const [status, setStatus] = useState<'loading' | 'ready' | 'failed'>('loading');
  // Made once by the initializer, so the picture keeps its zoom and place through later renders.
  const [scale] = useState(() => new Animated.Value(1));
  const [place] = useState(() => new Animated.ValueXY());
  const now = useRef(WHOLE);
  const start = useRef(WHOLE);
  const lockSwipe = useSwipeLock();

  const show = (change: Partial<typeof now.current>): void => {
    const next = { ...now.current, ...change };
    // The picture never leaves the window.
    const spare = (length: number) => ((next.scale - 1) * length) / 2;
    // At scale 2 in a window 400 wide, 200 is spare on each side, so x stays from -200 to 200. At
    // scale 1 nothing is spare and the picture returns to the middle. Zooming out therefore also
    // pulls a moved picture back.
    now.current = { scale: next.scale, x: clamp(next.x, spare(width)), y: clamp(next.y, spare(height)) };
    scale.setValue(now.current.scale);
    place.setValue(now.current);
  };
  // Gestures report their change since they began, not since the last update. Adding it to now
  // instead of start would count each step again and again.
  const begin = (): void => {
    start.current = now.current;
  };

  const pinch = usePinchGesture({
    runOnJS: true,
    onBegin: begin,
    // From scale 2, a pinch of 3 would give 6 and stops at 4; a pinch of 0.3 would give 0.6 and
    // stops at exactly 1, the value that the swipe down tests for.
    onUpdate: (event) => show({ scale: Math.max(1, Math.min(start.current.scale * event.scale, LARGEST)) }),
  });
  const pan = usePanGesture({
    runOnJS: true,
    onBegin: () => {
      begin();
      // Only a zoomed picture needs the lock, as its sideways moves belong to the picture.
      // onFinalize releases it however the gesture ends.
      if (now.current.scale > 1) lockSwipe(true);
    },
    onFinalize: () => lockSwipe(false),
    onUpdate: ({ translationX, translationY }) =>
      show({ x: start.current.x + translationX, y: start.current.y + translationY }),
    onDeactivate: ({ translationY }) => {
      // Only the downward distance counts: 121 closes an unzoomed picture, 120 doesn't.
      if (now.current.scale === 1 && translationY > CLOSES_AFTER) onSwipeDown();
    },
  });
  const both = useSimultaneousGestures(pinch, pan);

  return (
    <View style={styles.page}>
      <GestureDetector gesture={both}>
        <Animated.View style={[styles.page, { transform: [...place.getTranslateTransform(), { scale }] }]}>
          <Image
            accessible
            accessibilityLabel="图片"
            source={G_URI_IMAGE(url) as { uri: string }}
            contentFit="contain"
            style={styles.page}
            onLoad={() => setStatus('ready')}
            onError={() => setStatus('failed')}
          />
        </Animated.View>
      </GestureDetector>
      {status === 'loading' && <LoadingCover />}
      {status === 'failed' && <Empty text="图片加载失败" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
});
