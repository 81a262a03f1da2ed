import { StyleSheet, View } from 'react-native';
import { EdifyTableUtil } from '@/domain/weekPlan/EdifyTableUtil';
import { Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { NButton } from '@/widgets/basic/NButton';

interface PauseLayerProps {
  /** When it ends, in seconds since 1970; below 0 never. */
  deadline: number;
  onResume: () => void;
}

const describePause = (deadline: number): string =>
  deadline < 0
    ? '日程已暂停'
    : `日程将于${EdifyTableUtil.calRestDay(deadline)}天后恢复\n${formatDateString(deadline * 1000, 'yyyy-mm-dd')}`;

/** Stands over the plan while nothing of it happens. */
export const PauseLayer = ({ deadline, onResume }: PauseLayerProps) => (
  <View style={styles.layer}>
    <Text style={styles.text}>{describePause(deadline)}</Text>
    <NButton text="立即恢复" style={styles.button} onPress={onResume} />
  </View>
);

const styles = StyleSheet.create({
  // The plan shows through the layer, but not through the text.
  layer: {
    alignSelf: 'center',
    alignItems: 'center',
    marginTop: 100,
    paddingVertical: 24,
    paddingHorizontal: 32,
    borderRadius: ViewProps.CORNER,
    backgroundColor: '#26323F',
  },
  text: { fontSize: 17, lineHeight: 26, textAlign: 'center', color: '#FFF' },
  button: { width: 140, height: 44, marginTop: 24 },
});
