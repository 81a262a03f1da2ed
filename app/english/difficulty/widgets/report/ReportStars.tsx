/*
 * Draws a row of stars that is read out as one label with the number of full ones.
 */
import { StyleSheet, View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

interface ReportStarsProps {
  full: number;
  /** So many are drawn in all. */
  of?: number;
}

/**
 * Without `of` all are full. With 3 of 5, indexes 0 to 2 are full and 3 and 4 empty.
 */
export const ReportStars = ({ full, of = full }: ReportStarsProps) => (
  <View accessible accessibilityLabel={`${full}颗星`} style={styles.stars}>
    {Array.from({ length: of }, (_, index) => (
      <ImageView key={index} source={G_IMAGE(index < full ? 'star_full.png' : 'star_empty.png')} style={styles.star} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', gap: 3 },
  star: { width: 23, height: 23 },
});
