import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { ImageView } from '@/widgets/basic/ImageView';
import { MovingPicture } from '@/widgets/media/MovingPicture';
import { STEPS } from './steps';

interface ActivationStepProps {
  title: string;
  doneTitle: string;
  note?: string;
  /** 1 is the first. */
  place: number;
  /** The step in progress. */
  current: number;
  isFail: boolean;
  runningTitle: string;
}

interface Look {
  card: string;
  text: string;
  icon?: ImageName;
  marker?: ImageName;
}

const { COLOR_A497FA, COLOR_FFE661, COLOR_FF7575, COLOR_BLACK, FONT_COLOR_3 } = ViewProps;

const LOOKS = {
  done: { card: COLOR_A497FA, text: FONT_COLOR_3, icon: 'icon_success_1.png' },
  running: {
    card: COLOR_FFE661,
    text: COLOR_BLACK,
    icon: 'icon_activate_loading.gif',
    marker: 'icon_dotted_select.png',
  },
  failed: { card: FONT_COLOR_3, text: COLOR_FF7575, icon: 'icon_retry.png', marker: 'icon_dotted_fail.png' },
  pending: { card: COLOR_A497FA, text: FONT_COLOR_3, marker: 'icon_dotted_not_select.png' },
} satisfies Record<string, Look>;

function stateOf({ place, current, isFail }: ActivationStepProps): keyof typeof LOOKS {
  if (place < current) return 'done';
  if (place > current) return 'pending';
  return isFail ? 'failed' : 'running';
}

export function ActivationStep(props: ActivationStepProps) {
  const { title, doneTitle, note, place, runningTitle } = props;
  const state = stateOf(props);
  const { card, text, icon, marker }: Look = LOOKS[state];
  const titles = { done: doneTitle, pending: title, running: runningTitle, failed: runningTitle };
  return (
    <View style={styles.row}>
      <View style={styles.connector}>
        <View style={[styles.line, place === 1 && styles.hidden]} />
        {marker ? <ImageView source={G_IMAGE(marker)} style={styles.marker} /> : <View style={styles.dot} />}
        <View style={[styles.line, place === STEPS.length && styles.hidden]} />
      </View>
      <View style={[styles.card, { backgroundColor: card }]}>
        <View style={styles.texts}>
          <Text style={[styles.title, { color: text }]}>{titles[state]}</Text>
          {note && state !== 'pending' && <Text style={[styles.note, { color: text }]}>{note}</Text>}
        </View>
        {icon && <MovingPicture name={icon} style={styles.icon} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  connector: { width: 20, alignItems: 'center' },
  line: { flex: 1, width: 0, borderLeftWidth: 2, borderStyle: 'dotted', borderColor: '#FFFFFF99' },
  hidden: { opacity: 0 },
  marker: { width: 18, height: 18 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#FFF' },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 74,
    marginVertical: 7,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: ViewProps.CORNER,
  },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: 17, fontWeight: '600' },
  note: { fontSize: 12, lineHeight: 17 },
  icon: { width: 26, height: 26 },
});
