import dayjs from 'dayjs';
import { Animated, StyleSheet } from 'react-native';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { Text } from '@/framework';
import { NButton } from '@/widgets/basic/NButton';

interface PauseLayerProps {
  text: string;
  top: number;
  /** The layer moves up with the header as far as that. */
  collapse: number;
  scrollY: Animated.Value;
  onResume: () => void;
}

/** Of a pause that ends at this time in seconds since 1970, or never. */
export const describePause = (deadline: number): string =>
  deadline < 0
    ? '日程已暂停'
    : `日程将于${EdifyTableUtil.calRestDay(deadline)}天后恢复\n${dayjs.unix(deadline).format('YYYY-MM-DD')}`;

/** Lies over the plan while nothing of it happens. */
export function PauseLayer({ text, top, collapse, scrollY, onResume }: PauseLayerProps) {
  const translateY = scrollY.interpolate({
    inputRange: [0, collapse],
    outputRange: [0, -collapse],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={[styles.layer, { top, transform: [{ translateY }] }]}>
      <Text style={styles.text}>{text}</Text>
      <NButton text="立即恢复" style={styles.button} onPress={onResume} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: G_WIN_HEIGHT,
    alignItems: 'center',
    paddingTop: 120,
    backgroundColor: '#00000080',
  },
  text: { fontSize: 17, lineHeight: 26, textAlign: 'center', color: '#FFF' },
  button: { width: 140, height: 44, marginTop: 24 },
});
