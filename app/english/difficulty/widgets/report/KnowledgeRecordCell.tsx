/*
 * Shows one answer as a card: the question if there is one, the marked text, stars for the score,
 * the time, and whether it was right.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { formatDateString } from '@/framework/utils/dates';
import { PlayButton } from '../../../widgets/PlayButton';
import type { HearReadRecordEntity } from '../../records/HearReadRecordEntity';
import { MarkedText } from './MarkedText';
import { ReportStars } from './ReportStars';

interface KnowledgeRecordCellProps {
  record: HearReadRecordEntity;
  /** Without it nothing is heard, as on a picture. */
  sound?: PageSound;
  /**
   * Called by the play button, which also needs a sound and the record's voiceUrl to appear.
   */
  onPressPlay?: () => void;
}

/** The lowest score for each star more. */
const STARS_FROM = [60, 70, 80, 90, 96];

/**
 * Counts the thresholds that the score reaches: 85 passes 60, 70 and 80 and gives 3, while 59
 * gives 0 and 96 to 100 give 5. Anything above 100 gives 0 instead of the full five.
 */
export const starsOf = (score: number): number =>
  score > 100 ? 0 : STARS_FROM.filter((lowest) => score >= lowest).length;

/** An answer of the child. */
export function KnowledgeRecordCell({ record, sound, onPressPlay }: KnowledgeRecordCellProps) {
  // The label for right or wrong follows isCorrect alone; the score affects just the stars.
  const { text, question, voiceUrl, isCorrect, score, created } = record;
  // At 0 the row of stars is left out. Otherwise only full ones are drawn, without empty ones up
  // to five.
  const stars = starsOf(score);
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        {question ? <Text style={ViewProps.TEXT_NOTE}>{question}</Text> : null}
        <MarkedText html={text} />
        {stars > 0 && <ReportStars full={stars} />}
        <Text style={ViewProps.TEXT_SMALL}>{formatDateString(created, 'yyyy年mm月dd日 HH:MM')}</Text>
      </View>
      {voiceUrl && sound && onPressPlay ? (
        <PlayButton sound={sound} audioUrl={voiceUrl} name="孩子的回答" onPress={onPressPlay} />
      ) : null}
      <Text noFit style={[styles.result, !isCorrect && styles.wrong]}>
        {isCorrect ? '正确' : '错误'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 15,
    padding: 12,
    borderRadius: 12,
    backgroundColor: '#FFF',
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  result: { fontSize: 13, fontWeight: '600', color: '#5DB73E' },
  wrong: { color: '#EF6868' },
});
