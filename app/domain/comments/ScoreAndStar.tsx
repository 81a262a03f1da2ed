/*
 * Shows a score as a number with its unit, and hands the same score to the stars so that both
 * agree.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { SmallStars } from './SmallStars';

/** The score of a book, an album ... with its stars; nothing without one. */
export function ScoreAndStar({ score, style }: { score?: number; style?: StyleProp<ViewStyle> }) {
  // A score of 0 counts as none too; otherwise the row would show 0 beside five empty stars.
  if (!score) return null;
  return (
    <View style={[styles.row, style]}>
      <Text style={styles.score}>{score}</Text>
      <Text style={styles.unit}>分</Text>
      <SmallStars score={score} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  score: { fontSize: 17, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  unit: { marginLeft: 1, marginRight: 8, fontSize: 12, color: ViewProps.COLOR_TITLE },
});
