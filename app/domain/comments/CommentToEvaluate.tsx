import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { StarView } from './StarView';

interface CommentToEvaluateProps {
  /** The first star is 0. */
  onPressStar?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** Invites the user to rate: a tap on a star opens the page for writing a comment. */
export function CommentToEvaluate({ onPressStar, style }: CommentToEvaluateProps) {
  return (
    <View style={[styles.row, style]}>
      <Text style={styles.title}>轻点评价</Text>
      <StarView spacing={15} starStyle={styles.star} onPressStar={(index) => onPressStar?.(index)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 50,
    paddingHorizontal: 15,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  title: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  star: { width: 22, height: 22 },
});
