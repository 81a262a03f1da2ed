/*
 * Picks the buttons under the practice from its stage, and holds no practice state of its own.
 * OralButtons reads `stage`, `index` and `isResting`, and passes each press back through
 * `onListen`, `onStop` or `onNext`. After a score, NextButton counts down and calls the same
 * `onNext` that a press would. The countdown is local state, so it lives only as long as that
 * button stays mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { isLast, type OralPractice } from './OralPractice';
import { PRAISE_MS } from './OralPraise';

interface RoundButtonProps {
  title: string;
  picture: ImageName;
  isPale?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

const RoundButton = ({ title, picture, isPale = false, disabled, onPress }: RoundButtonProps) => (
  <Button disabled={disabled} style={styles.round} onPress={onPress}>
    <ImageView source={G_IMAGE(picture)} style={styles.picture} />
    <Text noFit style={[styles.title, isPale && styles.paleTitle]}>
      {title}
    </Text>
  </Button>
);

/** Of the band where they stand, above the phone's own keys. */
export const BUTTONS_HEIGHT = 150;

const SECONDS = 5;

interface NextButtonProps {
  title: string;
  isCounting: boolean;
  onPress: () => void;
}

/** Goes on by itself after a few seconds. */
function NextButton({ title, isCounting, onPress }: NextButtonProps) {
  const [seconds, setSeconds] = useState(SECONDS);
  // Holds the newest `onPress`, so that the timer never calls an outdated one. As a dependency of
  // the countdown effect, a new callback on every render would restart the running second.
  const goOn = useRef(onPress);
  useEffect(() => {
    goOn.current = onPress;
  });
  useEffect(() => {
    if (!isCounting) return undefined;
    // The first second is longer by PRAISE_MS, as the praise appears meanwhile. From 5 the waits
    // are 1500 ms and then four times 1000 ms, so `goOn` comes after 5.5 seconds.
    const praise = seconds === SECONDS ? PRAISE_MS : 0;
    const timer = setTimeout(() => (seconds > 1 ? setSeconds(seconds - 1) : goOn.current()), 1000 + praise);
    return () => clearTimeout(timer);
  }, [isCounting, seconds]);
  return <RoundButton isPale title={`${title}(${seconds}s)`} picture="subject_oral_next_btn.png" onPress={onPress} />;
}

interface OralButtonsProps {
  practice: OralPractice;
  onListen: () => void;
  onStop: () => void;
  onNext: () => void;
}

/** What the child can do at this moment. */
export function OralButtons({ practice, onListen, onStop, onNext }: OralButtonsProps) {
  const { stage, index, isResting } = practice;
  const isScored = stage === 'scored';
  if (stage === 'ready') {
    return (
      <Button style={styles.start} onPress={onListen}>
        <Text noFit style={styles.startText}>
          {index === 0 ? '开始练习' : '继续练习'}
        </Text>
      </Button>
    );
  }
  if (stage === 'recording' || stage === 'scoring') {
    const isOver = stage === 'scoring';
    return <RoundButton title="说完了" picture="subject_oral_btn_stop.png" disabled={isOver} onPress={onStop} />;
  }
  // Stages such as `listening`, `starting` and `moving` show no button at all.
  if (!isScored && stage !== 'unheard' && stage !== 'failed') return null;
  // The key changes with `isResting`, which mounts NextButton anew: after a rest the countdown
  // starts again at 5 instead of where it stood.
  return (
    <View style={styles.row}>
      <RoundButton isPale={isScored} title="重录" picture="subject_oral_re_btn.png" onPress={onListen} />
      {isScored && (
        <NextButton
          key={String(isResting)}
          title={isLast(practice) ? '完成' : '下一题'}
          isCounting={!isResting}
          onPress={onNext}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  start: {
    width: G_WIN_WIDTH - 40,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: ViewProps.BG_COLOR_4,
  },
  startText: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  row: { flexDirection: 'row', gap: 50 },
  round: { minWidth: 80, alignItems: 'center' },
  picture: { width: 62, height: 62 },
  title: { marginTop: 6, fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#8D5815' },
  paleTitle: { color: '#fff' },
});
