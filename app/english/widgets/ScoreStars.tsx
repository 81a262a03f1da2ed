import { StyleSheet, View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

interface ScoreStarsProps {
  /** From 0 to 10. */
  score: number;
  /** Stars that the score doesn't reach are left out instead of empty. */
  hidesEmpty?: boolean;
}

const PICTURES = ['comment_start_default.png', 'comment_star_half.png', 'comment_star.png'] as const;

/** Five stars, one for every two points. */
export const ScoreStars = ({ score, hidesEmpty = false }: ScoreStarsProps) => (
  <View accessible accessibilityLabel={`${score}分`} style={styles.stars}>
    {[0, 1, 2, 3, 4].map((star) => {
      const points = Math.min(Math.max(Math.floor(score) - 2 * star, 0), 2) as 0 | 1 | 2;
      if (points === 0 && hidesEmpty) return null;
      return <ImageView key={star} source={G_IMAGE(PICTURES[points])} style={styles.star} />;
    })}
  </View>
);

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', gap: 2 },
  star: { width: 14, height: 14 },
});
