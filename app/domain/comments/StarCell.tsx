/*
 * Draws one star in a state that its parent has worked out, and makes it a button only when a
 * press handler comes along. It keeps no state: a tap reports the index, and the picture changes
 * when the parent passes another `starType`.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { StarType } from '@/framework/enums';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';

export interface StarSize {
  width: number;
  height: number;
}

interface StarCellProps {
  /**
   * Counts from 0, while the spoken label adds 1: index 0 is read as "1星".
   */
  index: number;
  starType: StarType;
  style?: StyleProp<ViewStyle>;
  starStyle?: StarSize;
  onPressStar?: (index: number) => void;
}

const PICTURES = {
  [StarType.default]: 'comment_start_default.png',
  [StarType.half]: 'comment_star_half.png',
  [StarType.full]: 'comment_star.png',
} as const;

export function StarCell({ index, starType, style, starStyle, onPressStar }: StarCellProps) {
  const star = <Image source={G_IMAGE(PICTURES[starType]) as number} contentFit="contain" style={starStyle} />;
  return (
    <View style={style}>
      {onPressStar ? (
        <Button
          accessibilityLabel={`${index + 1}星`}
          // Taps on the same star change it between full and half.
          preventDoubleClick={false}
          style={starStyle}
          onPress={() => onPressStar(index)}
        >
          {star}
        </Button>
      ) : (
        star
      )}
    </View>
  );
}
