import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';
import { ProgressBar } from '@/widgets/basic/ProgressBar';

interface OralLoadingProps {
  /** The exercise is there. */
  hasArrived: boolean;
  /** False after a failure. */
  isRunning: boolean;
  /** The child can begin. A new user is only led on when this has not taken long. */
  onPrepared: (isGuided: boolean) => void;
}

const TICK_MS = 1000;
/** What the bar counts to, and how far it is at most while it waits. */
const FULL = 10;
const FULL_WHILE_WAITING = 20;
const SLOWS_AT = 15;

/** The host doesn't say how far it is. The bar follows a clock, and hurries on once the exercise is there. */
export function OralLoading({ hasArrived, isRunning, onPrepared }: OralLoadingProps) {
  const [count, setCount] = useState(0);
  const full = hasArrived ? FULL : FULL_WHILE_WAITING;
  const open = useRef(onPrepared);
  useEffect(() => {
    open.current = onPrepared;
  });

  useEffect(() => {
    if (!isRunning) return undefined;
    if (count >= FULL_WHILE_WAITING) {
      if (hasArrived) open.current(false);
      return undefined;
    }
    const timer = setTimeout(() => {
      if (count < full) setCount(count + (count < SLOWS_AT ? 3 : 1));
      else open.current(true);
    }, TICK_MS);
    return () => clearTimeout(timer);
  }, [count, full, hasArrived, isRunning]);

  const progress = Math.min(1, count / full);
  return (
    <View style={styles.page}>
      <ImageView source={G_IMAGE('subject_oral_load_top.png')} style={styles.picture} />
      <View style={styles.track}>
        <ProgressBar label="正在准备练习内容" progress={progress} color="#FFFFFF" style={styles.bar} />
        <ImageView
          source={G_IMAGE('subject_oral_load_middle.png')}
          style={[styles.runner, { left: progress * BAR_WIDTH - 11 }]}
        />
      </View>
      <ImageView source={G_IMAGE('subject_oral_load_bottom.png')} style={styles.text} />
    </View>
  );
}

const BAR_WIDTH = 250;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 60 },
  picture: { width: 295, height: 319, flexShrink: 1 },
  track: { width: BAR_WIDTH, height: 21, marginTop: 24, justifyContent: 'center' },
  bar: {
    width: BAR_WIDTH,
    height: 14,
    borderWidth: 2,
    borderRadius: 5,
    borderColor: '#CD8956',
    backgroundColor: '#7F504E',
  },
  runner: { position: 'absolute', width: 22, height: 21 },
  text: { width: 162, height: 36, marginTop: 14 },
});
