/*
 * Draws a row of the records: the sentence, a button for the recording, and stars or a verdict at
 * the end. The score decides between the last two, and it also colours the sentence when no star
 * was reached.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SoundWaves } from '@/widgets/media/SoundWaves';
import type { OralLog } from '../../../records/OralTheme';
import { starsOfRecord } from '../../../rules/scores';

interface OralRecordCellProps {
  log: OralLog;
  /**
   * One player serves the whole list; the waves in a row get the _id of their record to tell which
   * item they stand for.
   */
  sound: PageSound;
  /**
   * Takes no argument, so the list has to bind the record to it.
   */
  onPlay: () => void;
}

/** One sentence with its stars, and the child's recording of it. */
export function OralRecordCell({ log: { _id, text, overall, recordUrl }, sound, onPlay }: OralRecordCellProps) {
  // Zero stars means not passed: the text takes the warning colour and the words stand where the
  // stars would be.
  const stars = starsOfRecord(overall);
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={[styles.text, stars === 0 && styles.failed]}>
        {text}
      </Text>
      {recordUrl !== '' && (
        <Button accessibilityLabel={`播放${text}`} style={styles.play} onPress={onPlay}>
          <SoundWaves sound={sound} item={_id} />
        </Button>
      )}
      {stars > 0 ? (
        <View accessible accessibilityLabel={`${stars}颗星`} style={styles.stars}>
          {Array.from({ length: stars }, (_, index) => (
            <ImageView key={index} source={G_IMAGE('icon_oral_play_star_1.png')} style={styles.star} />
          ))}
        </View>
      ) : (
        <Text noFit style={styles.verdict}>
          未通过
        </Text>
      )}
    </View>
  );
}

/**
 * Stars and verdict share the width of five stars with four gaps: 5 * 17 + 4 * 10 = 125, or 97
 * with the narrow gap of 3. One star therefore takes as much room as five.
 */
const STAR = 17;
/** On a small phone the sentences need the room. */
const GAP = G_WIN_WIDTH < 360 ? 3 : 10;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 50 },
  text: { flex: 1, fontSize: 16, color: ViewProps.COLOR_TITLE },
  failed: { color: ViewProps.COLOR_WARNING },
  play: { width: 40, height: 38, alignItems: 'center', justifyContent: 'center' },
  /** As wide for all, so that the buttons stand below each other. */
  stars: { flexDirection: 'row', justifyContent: 'flex-end', gap: GAP, width: 5 * STAR + 4 * GAP },
  star: { width: STAR, height: STAR },
  verdict: { width: 5 * STAR + 4 * GAP, fontSize: 14, textAlign: 'right', color: ViewProps.COLOR_WARNING },
});
