/*
 * Draws one entry of a study history as a card: date, stars and duration on the left, the
 * recording and the score on the right. It keeps no state; a press on the play button goes up
 * through onPressPlay, and the page plays the sound. The page's sound object comes down to the
 * waves together with this entry's url.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { SoundWaves } from '@/widgets/media/SoundWaves';
import { type EvaluationEntity, EvaluationStatus } from '../../../records/EvaluationEntity';

/**
 * The sound belongs to the page and is shared by its rows, so a cell passes it on and leaves
 * playing to its owner.
 */
interface EvaluationCellProps {
  evaluation: EvaluationEntity;
  sound: PageSound;
  onPressPlay: () => void;
}

/**
 * Rounds up to get the number of stars and draws the last as a half when less than a whole is
 * left. Level 3.5 gives 4 stars: at index 3 there is 3.5 - 3 = 0.5 left, so that one is a half.
 * Level 0 draws none. Screen readers get the level as one label instead of several pictures.
 */
const LevelStars = ({ level }: { level: number }) => (
  <View accessible accessibilityLabel={`${level}星`} style={styles.stars}>
    {Array.from({ length: Math.ceil(level) }, (_, index) => (
      <ImageView
        key={index}
        source={G_IMAGE(level - index >= 1 ? 'star-all.png' : 'star-half.png')}
        style={styles.star}
      />
    ))}
  </View>
);

/**
 * An entry that was not evaluated shows a text in place of a number. Any other status than scored
 * still shows its number, but in the warning colour, which wins because it comes later in the
 * style array.
 */
function Score({ evaluation }: { evaluation: EvaluationEntity }) {
  const { evaluationStatus, studyScore, studyScoreUnit } = evaluation;
  if (evaluationStatus === EvaluationStatus.notEvaluated) return <Text style={ViewProps.TEXT_BODY}>未评测</Text>;
  return (
    <Text noFit style={[styles.score, evaluationStatus !== EvaluationStatus.scored && styles.poorScore]}>
      {studyScore}
      <Text noFit style={styles.unit}>{` ${studyScoreUnit}`}</Text>
    </Text>
  );
}

/** How it went on one day, with what the child said. */
export function EvaluationCell({ evaluation, sound, onPressPlay }: EvaluationCellProps) {
  // Without a recording, an empty view as high as the button takes its place, so the score stays
  // at the bottom of the column.
  const { evaluationAudioUrl, experienceLevel } = evaluation;
  return (
    <Card isPadded style={styles.cell}>
      <View style={styles.left}>
        <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
          {evaluation.getDateStr()}
        </Text>
        <View style={styles.level}>
          <Text noFit style={ViewProps.TEXT_NOTE}>
            熟练度：
          </Text>
          <LevelStars level={experienceLevel} />
        </View>
        <Text style={ViewProps.TEXT_NOTE}>{evaluation.getStudyDurStr()}</Text>
      </View>
      <View style={styles.right}>
        {evaluationAudioUrl ? (
          <Button accessibilityLabel="播放评测" style={styles.play} onPress={onPressPlay}>
            <SoundWaves sound={sound} item={evaluationAudioUrl} style={styles.waves} />
            <Text noFit style={styles.playText}>
              播放评测
            </Text>
          </Button>
        ) : (
          <View style={styles.noPlay} />
        )}
        <Score evaluation={evaluation} />
      </View>
    </Card>
  );
}

const PLAY_HEIGHT = 30;

const styles = StyleSheet.create({
  cell: { flexDirection: 'row', justifyContent: 'space-between' },
  left: { flex: 1, gap: 8 },
  level: { flexDirection: 'row', alignItems: 'center' },
  stars: { flexDirection: 'row', gap: 2 },
  star: { width: 16, height: 16 },
  right: { alignItems: 'flex-end', justifyContent: 'space-between' },
  play: {
    height: PLAY_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: PLAY_HEIGHT / 2,
    borderColor: ViewProps.COLOR_MAIN,
  },
  noPlay: { height: PLAY_HEIGHT },
  waves: { width: 14, height: 14 },
  playText: { fontSize: 12, color: ViewProps.COLOR_MAIN },
  score: { fontSize: 24, lineHeight: 32, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  poorScore: { color: ViewProps.COLOR_WARNING },
  unit: { fontSize: 12, fontWeight: 'normal' },
});
