import { useEffect, useState } from 'react';
import { type Animated, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { CommentToEvaluate } from './CommentToEvaluate';

interface RatingRowProps {
  /** The first star is 0. */
  onPressStar?: (index: number) => void;
}

/** The row for rating in the head of a list of comments. */
export const RatingRow = (props: RatingRowProps) => (
  <View style={styles.row}>
    <CommentToEvaluate {...props} />
  </View>
);

interface PinnedRatingRowProps extends RatingRowProps {
  scrollY: Animated.Value;
  /** How far the list scrolls before its own row leaves it. */
  top: number;
}

/**
 * Stands over the list when that has scrolled its own row away. A row moved along within the list would get no touches
 * on an iPhone, and Android takes away what the list has scrolled out of sight.
 */
export function PinnedRatingRow({ scrollY, top, ...props }: PinnedRatingRowProps) {
  const [isPinned, setIsPinned] = useState(false);
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => setIsPinned(value > top));
    return () => scrollY.removeListener(listener);
  }, [scrollY, top]);
  return (
    isPinned && (
      <View style={styles.pinned}>
        <RatingRow {...props} />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  row: {
    paddingTop: 10,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
});
