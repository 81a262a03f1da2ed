/*
 * Draws one test result as a card: the title with an optional play button, a note under it, and
 * stars for the score. It keeps no state; a press hands the recording's address back to the
 * parent, which also supplies the sound that PlayButton works with.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Card } from '@/widgets/basic/Card';
import { PlayButton } from '../../../widgets/PlayButton';
import { ScoreStars } from '../../../widgets/ScoreStars';

export interface ScoredText {
  title: string;
  info: string;
  /** From 0 to 10; words have none. */
  score?: number;
  /** What the child said. */
  audioUrl?: string;
}

interface SyncStudyScoreCellProps extends ScoredText {
  sound: PageSound;
  onPressPlay: (audioUrl: string) => void;
}

/** A sentence or a word of the test, and how the child has read it. */
export function SyncStudyScoreCell({ title, info, score = 0, audioUrl, sound, onPressPlay }: SyncStudyScoreCellProps) {
  // The score is compared with 0 rather than tested for truth, because React Native would try to
  // draw a bare 0 outside a Text. A score of 7 gives stars; 0 or a missing score gives false,
  // which draws nothing.
  return (
    <Card isPadded style={styles.card}>
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text style={styles.title}>{title}</Text>
          {audioUrl ? (
            <PlayButton sound={sound} audioUrl={audioUrl} name={title} onPress={() => onPressPlay(audioUrl)} />
          ) : null}
        </View>
        <Text style={ViewProps.TEXT_NOTE}>{info}</Text>
      </View>
      {score > 0 && <ScoreStars hidesEmpty score={score} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 10 },
  texts: { flex: 1, gap: 6 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1, fontSize: 15, lineHeight: 22, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
