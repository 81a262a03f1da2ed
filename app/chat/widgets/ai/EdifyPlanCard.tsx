/*
 * Shows a proposed plan and turns a tap into one of two callbacks. It holds no state, so what
 * happens to the card afterwards is up to its owner. The outer button is hidden from accessibility
 * as an element of its own, because it would otherwise swallow the two buttons inside it for a
 * screen reader.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import type { AIEdifyProposal } from '../../records/AIEdifyProposal';

interface EdifyPlanCardProps {
  /**
   * `tracks` has to be an array, as its length is read unchecked: 12 tracks give "播放数：12". The
   * curve and the 28 days are fixed texts that don't depend on the plan.
   */
  plan: AIEdifyProposal;
  /**
   * Carried by both the card and "确定".
   */
  onConfirm: () => void;
  /**
   * Its button lies inside the card, so this relies on the inner button taking the touch before
   * the card does.
   */
  onDecline: () => void;
}

/** A plan that the assistant proposes. A tap anywhere but on "取消" takes it. */
export const EdifyPlanCard = ({ plan, onConfirm, onDecline }: EdifyPlanCardProps) => (
  <Button accessible={false} role="none" pressInOpacity={1} style={styles.card} onPress={onConfirm}>
    <View style={styles.heading}>
      <Text style={styles.name}>{plan.name}</Text>
      <ImageView source={G_IMAGE('cm_edit_icon.png')} style={styles.edit} />
    </View>
    <Text style={styles.text}>艾宾浩斯记忆曲线</Text>
    <Text style={styles.text}>{`${plan.startTime} ${plan.weekdays}`}</Text>
    <View style={styles.box}>
      <Text style={styles.text}>{`新学数：${plan.newLearningNum}`}</Text>
      <Text style={styles.text}>{`播放数：${plan.tracks.length}`}</Text>
      <Text style={styles.text}>天数：预计28天完成</Text>
    </View>
    <View style={styles.buttons}>
      <NButton isSmall isBordered text="取消" style={styles.decline} textStyle={styles.text} onPress={onDecline} />
      <NButton isSmall text="确定" onPress={onConfirm} />
    </View>
  </Button>
);

/**
 * `name` may shrink, so that a long one wraps and leaves the icon its place.
 */
const styles = StyleSheet.create({
  card: { gap: 6 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: ViewProps.SPACE_SMALL },
  name: { flexShrink: 1, fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: '#fff' },
  edit: { width: 18, height: 18 },
  text: { fontSize: 14, lineHeight: 21, color: '#fff' },
  box: { padding: 10, borderRadius: ViewProps.CORNER_SMALL, backgroundColor: '#26323F33' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  decline: { borderColor: '#fff' },
});
