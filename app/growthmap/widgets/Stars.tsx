import { StyleSheet, View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

interface StarProps {
  /** How much of it is filled, in halves; more than 1 is a whole star. */
  share: number;
  size: number;
}

export function Star({ share, size }: StarProps) {
  const name = share >= 1 ? 'subject_oral_star_hl.png' : share > 0 ? 'subject_oral_star_half.png' : EMPTY;
  return <ImageView source={G_IMAGE(name)} style={{ width: size, height: size }} />;
}

const EMPTY = 'subject_oral_star_nor.png';

interface StarsProps {
  /** With halves. */
  count: number;
  /** How many there could be; the others are empty. */
  of?: number;
  size: number;
  gap: number;
}

/** How well the child speaks. */
export const Stars = ({ count, of = Math.ceil(count), size, gap }: StarsProps) => (
  <View accessible accessibilityRole="image" accessibilityLabel={`${count}颗星`} style={[styles.row, { gap }]}>
    {Array.from({ length: of }, (_, index) => (
      <Star key={index} share={count - index} size={size} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
});
