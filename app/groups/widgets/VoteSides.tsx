/*
 * The two faces of a two-sided vote: VoteSides offers the sides before a choice, VoteResult shows
 * the shares after it. Both rely on the same order, index 0 for the positive side at the left and
 * index 1 for the negative one at the right, in names, percents and the side passed to onPress.
 * Neither keeps the vote; the caller decides which of them to show and with what numbers.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { VSComponent } from '@/widgets/common/VSComponent';
import { VSProgress } from '@/widgets/common/VSProgress';

interface VoteSidesProps {
  /** First the positive side. */
  names: readonly string[];
  /** Votes for a side. Without it nobody can vote here. */
  onPress?: (side: number) => void;
}

interface VoteResultProps {
  /**
   * In the same order as percents; just the first two are read.
   */
  names: readonly string[];
  /** The side that the family has voted for. */
  votedIndex: number;
  /**
   * Whole percentages, not fractions: 60 stands for 60%.
   */
  percents: readonly number[];
}

/**
 * Shared by the bar and the button around it, so that the area to press is exactly as large as
 * what is drawn. Worked out once, when the module loads.
 */
const SIDE = { mWidth: G_PD_WIDTH(128), mHeight: 36 };

/**
 * The side is both the index into names and the value reported by a press. Side 1 is drawn
 * inverted to face the other.
 */
function Side({ names, side, onPress }: VoteSidesProps & { side: 0 | 1 }) {
  const bar = <VSComponent {...SIDE} invert={side === 1} text={names[side]} />;
  // Without a handler the bare bar is returned, so it looks the same but can't be pressed.
  if (!onPress) return bar;
  return (
    <Button accessibilityLabel={names[side]} style={styles.press} onPress={() => onPress(side)}>
      {bar}
    </Button>
  );
}

/** Both sides of a question, before the family has voted. */
export const VoteSides = (props: VoteSidesProps) => (
  <View style={styles.line}>
    <Side {...props} side={0} />
    <ImageView source={G_IMAGE('group_vs.png')} style={styles.versus} />
    <Side {...props} side={1} />
  </View>
);

/** How many are on each side, with the family's own one marked. */
export function VoteResult({ names: [positive, negative], votedIndex, percents }: VoteResultProps) {
  // A missing share counts as 0. With [60, 40] the texts read 60% and 40% and the bar gets 0.6; it
  // follows the positive share alone, and the two aren't made to add up to 100. A votedIndex other
  // than 0 or 1 marks neither side.
  const [positivePercent = 0, negativePercent = 0] = percents;
  return (
    <View style={styles.result}>
      <View style={styles.line}>
        <View style={styles.side}>
          <Text numberOfLines={1} style={[styles.name, styles.positive]}>
            {positive}
          </Text>
          {votedIndex === 0 && (
            <ImageView accessibilityLabel="已选择" source={G_IMAGE('positive_icon.png')} style={styles.voted} />
          )}
        </View>
        <View style={[styles.side, styles.otherSide]}>
          {votedIndex === 1 && (
            <ImageView accessibilityLabel="已选择" source={G_IMAGE('negative_icon.png')} style={styles.voted} />
          )}
          <Text numberOfLines={1} style={[styles.name, styles.negative]}>
            {negative}
          </Text>
        </View>
      </View>
      <View style={styles.line}>
        <Text noFit style={styles.positive}>{`${positivePercent}%`}</Text>
        <VSProgress progress={positivePercent / 100} width={G_PD_WIDTH(210)} height={10} />
        <Text noFit style={styles.negative}>{`${negativePercent}%`}</Text>
      </View>
    </View>
  );
}

/**
 * The names may shrink, so a long one is cut to its line and leaves room for the mark beside it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 6 },
  press: { width: SIDE.mWidth, height: SIDE.mHeight },
  versus: { width: 26, height: 26 },
  result: { gap: 10 },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  otherSide: { justifyContent: 'flex-end' },
  name: { flexShrink: 1, fontSize: 14, fontWeight: '600' },
  voted: { width: 16, height: 16 },
  positive: { color: ViewProps.COLOR_WARNING },
  negative: { color: ViewProps.COLOR_NEGATIVE_BG },
});
