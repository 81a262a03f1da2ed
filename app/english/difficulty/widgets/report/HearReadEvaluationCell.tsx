/*
 * Shows one reading as a card with the text, its translation and a row of stars, and a play button
 * where the recording can be heard.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { PlayButton } from '../../../widgets/PlayButton';
import type { HearReadEvaluationEntity } from '../../records/HearReadEvaluationEntity';
import { ReportStars } from './ReportStars';
import { REPORT_COLOR } from './reportLook';

interface HearReadEvaluationCellProps {
  evaluation: HearReadEvaluationEntity;
  /** Without it nothing is heard, as on a picture. */
  sound?: PageSound;
  /**
   * The button needs this, a sound and a voiceUrl together. If one is missing it is left out, and
   * the card stays usable in a picture.
   */
  onPressPlay?: () => void;
}

/**
 * Both the number of stars drawn and the upper limit for the full ones. A level of 3.7 is rounded
 * down to 3 full and 2 empty stars; 7 gives 5 full ones, and -1 gives none.
 */
const MOST_STARS = 5;

/** How the child has read a text aloud once. */
export function HearReadEvaluationCell({ evaluation, sound, onPressPlay }: HearReadEvaluationCellProps) {
  const { text, translate, voiceUrl, lv } = evaluation;
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Text style={styles.text}>{text}</Text>
        {voiceUrl && sound && onPressPlay ? (
          <PlayButton sound={sound} audioUrl={voiceUrl} name={text} onPress={onPressPlay} />
        ) : null}
      </View>
      <Text style={styles.translation}>{translate}</Text>
      <ReportStars full={Math.min(Math.max(Math.floor(lv), 0), MOST_STARS)} of={MOST_STARS} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 15, padding: 12, gap: 5, borderRadius: 12, backgroundColor: '#FFF' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { flexShrink: 1, fontSize: 18, lineHeight: 28, fontWeight: 'bold', color: ViewProps.FONT_COLOR_9 },
  translation: { fontSize: 14, lineHeight: 22, color: REPORT_COLOR },
});
