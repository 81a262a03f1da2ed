/*
 * Draws what stands above a list of comments, from numbers that the caller has worked out. With
 * showScore there is the average beside five bars, one for each number of stars; without it a line
 * of text says that there are too few ratings. The rating row appears in either case if canComment
 * is set. ratingTop tells others how far down that row begins, so it has to follow the layout
 * here.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Image } from '@/widgets/basic/Image';
import type { StarProgress } from './CommentSummary';
import { RatingRow } from './RatingRow';

interface CommentHeaderProps {
  /**
   * Levels may be missing or in another order; they are looked up by their star.
   */
  starProgress?: StarProgress[];
  totalComment?: number;
  /** The average, 0 to 10. */
  score?: number;
  canComment?: boolean;
  showScore?: boolean;
  onPressStar?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Used by both the styles and ratingTop, so the two can't drift apart: with scores the rating row
 * begins at 55 + 20 = 75, without them at 0.
 */
const SCORE_HEIGHT = 55;
const SCORE_MARGIN = 20;
/**
 * Five stars come first, at the top.
 */
const LEVELS = [5, 4, 3, 2, 1];
const SLOTS = [1, 2, 3, 4, 5];

/** Where the rating row stands in the header. */
export const ratingTop = (showScore: boolean): number => (showScore ? SCORE_HEIGHT + SCORE_MARGIN : 0);

/**
 * Stars are pushed to the right: for star 2 the test is slot > 3, so slots 4 and 5 are filled. The
 * empty slots keep their width, which lets the bars begin at the same place in each row. A
 * progress of 0.25 becomes a width of 25%.
 */
function LevelRow({ star, progress }: StarProgress) {
  return (
    <View style={styles.level}>
      {SLOTS.map((slot) => (
        <View key={slot} style={styles.slot}>
          {slot > 5 - star && <Image source={G_IMAGE('comment_header_star.png') as number} style={styles.smallStar} />}
        </View>
      ))}
      <View style={styles.bar}>
        <View style={[styles.filled, { width: `${progress * 100}%` }]} />
      </View>
    </View>
  );
}

/** The head of a list of comments: the average, how many gave how many stars, and the row for rating. */
export function CommentHeader(props: CommentHeaderProps) {
  const { starProgress = [], totalComment = 0, score = 0, canComment = true, showScore = false } = props;
  const { onPressStar, style } = props;
  // A level that isn't in the list counts as 0, and so would NaN, which makes no valid width.
  const progressOf = (star: number) => starProgress.find((level) => level.star === star)?.progress || 0;
  return (
    <View style={[styles.header, style]}>
      {showScore && (
        <View style={styles.scores}>
          <View style={styles.average}>
            <Text numberOfLines={1} style={styles.score}>
              {score}
              <Text style={styles.unit}>分</Text>
            </Text>
            <Text style={ViewProps.TEXT_SMALL}>{totalComment}人评价</Text>
          </View>
          <View style={styles.levels}>
            {LEVELS.map((star) => (
              <LevelRow key={star} star={star} progress={progressOf(star)} />
            ))}
          </View>
        </View>
      )}
      {canComment && <RatingRow onPressStar={onPressStar} />}
      {!showScore && <Text style={styles.noScore}>尚未收到足够的评论或评分，无法显示平均评分</Text>}
      {!(canComment && showScore) && <View style={[styles.line, showScore && styles.lineBelowScores]} />}
    </View>
  );
}

/**
 * The average and the bars share the width 35 to 65.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: ViewProps.BG_COLOR_2 },
  scores: { flexDirection: 'row', height: SCORE_HEIGHT, marginTop: SCORE_MARGIN, paddingHorizontal: 15 },
  average: { flex: 35, justifyContent: 'space-between' },
  score: { fontSize: 30, lineHeight: 36, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  unit: { fontSize: 13, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  levels: { flex: 65, justifyContent: 'space-between', paddingVertical: 2 },
  level: { flexDirection: 'row', alignItems: 'center' },
  slot: { width: 8, height: 8, marginRight: 2 },
  smallStar: { width: 8, height: 8 },
  bar: {
    flex: 1,
    height: 4,
    marginLeft: 8,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: ViewProps.COLOR_SPLIT,
  },
  filled: { height: 4, borderRadius: 2, backgroundColor: ViewProps.COLOR_MAIN },
  noScore: { ...ViewProps.TEXT_SMALL, paddingHorizontal: ViewProps.SPACE, paddingVertical: 14 },
  line: { height: BORDER_SIZE_1, backgroundColor: ViewProps.COLOR_SPLIT },
  lineBelowScores: { marginTop: 14 },
});
