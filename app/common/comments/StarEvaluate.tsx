/*
 * Shows a score as words, a picture and a row of stars, and reports the new score after a tap. It
 * keeps no state: the parent owns the score and must pass the changed one back, or the stars and
 * words stay as they were.
 */
import { StyleSheet, View } from 'react-native';
import { StarView } from '@/domain/comments/StarView';
import { rateWithStar } from '@/domain/comments/starScore';
import { Text, ViewProps } from '@/framework';
import { Image } from '@/widgets/basic/Image';

interface StarEvaluateProps {
  /** 0 to 10. */
  score?: number;
  /**
   * Gets the whole new score, not the star's index: rateWithStar has already worked it out from
   * the old score.
   */
  onChangeScore?: (score: number) => void;
}

/** For scores 1 and 2, 3 and 4 ... */
const BANDS = [
  { words: '分,很差', picture: 'comment_1_2.png' },
  { words: '分,差', picture: 'comment_3_4.png' },
  { words: '分,一般', picture: 'comment_5_6.png' },
  { words: '分,好', picture: 'comment_7_8.png' },
  { words: '分,很好', picture: 'comment_9_10.png' },
] as const;

/** Gives a score with a tap on a star, and says what the score means. */
export function StarEvaluate({ score = 0, onChangeScore }: StarEvaluateProps) {
  // Two scores share a band: 7 and 8 both give index 3. A score of 0 gives index -1, so band is
  // undefined and the invitation to rate stands there without a picture.
  const band = BANDS[Math.ceil(score / 2) - 1];
  return (
    <View style={styles.container}>
      <View style={styles.tip}>
        <Text style={styles.words}>{band ? score + band.words : '快给这个内容打个分吧！'}</Text>
        {band && <Image source={G_IMAGE(band.picture) as number} contentFit="contain" style={styles.picture} />}
      </View>
      <StarView score={score} onPressStar={(index) => onChangeScore?.(rateWithStar(score, index))} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  tip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 42, marginBottom: 14 },
  words: { fontSize: 15, color: ViewProps.COLOR_BODY },
  picture: { width: 42, height: 42, marginLeft: 8 },
});
