/*
 * Turns a score into five star types and draws a cell for each, passing the press handler on. A
 * tap only reports an index; the stars change when a new score comes in.
 */
import { StyleSheet, View } from 'react-native';
import { StarCell, type StarSize } from './StarCell';
import { getStarTypes } from './starScore';

interface StarViewProps {
  /** 0 to 10. */
  score?: number;
  spacing?: number;
  starStyle?: StarSize;
  /** Makes the stars buttons; the first is 0. */
  onPressStar?: (index: number) => void;
}

const STAR = { width: G_PD_WIDTH(27), height: G_PD_WIDTH(27) };

/** A score as five stars with halves. */
export function StarView({ score = 0, spacing, starStyle = STAR, onPressStar }: StarViewProps) {
  // A spacing of 0 gets the default gap too.
  const gap = spacing || G_PD_WIDTH(20);
  // Without a handler the row is read as one image: 7 is "7分", three full stars, a half and an
  // empty one.
  return (
    <View
      accessible={!onPressStar}
      accessibilityRole={onPressStar ? 'none' : 'image'}
      accessibilityLabel={`${score}分`}
      style={styles.row}
    >
      {getStarTypes(score).map((starType, index) => (
        <StarCell
          key={index}
          index={index}
          starType={starType}
          style={index > 0 && { marginLeft: gap }}
          starStyle={starStyle}
          onPressStar={onPressStar}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
});
