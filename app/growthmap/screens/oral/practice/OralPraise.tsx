/*
 * Lays a dimmed layer with the praise for a score over its surroundings. One timeline of 1500 ms
 * drives everything: the word fades in and grows, then the stars follow one after another. From
 * PASSED upwards, rays appear as soon as the word has its full size.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '@/framework/style/useReducedMotion';
import { ImageView } from '@/widgets/basic/ImageView';
import { GifAnimateView } from '@/widgets/media/GifAnimateView';
import { PASSED, praiseOf, starsOfPractice } from '../../../rules/scores';
import { Star } from '../../../widgets/Stars';
import { useTimeline } from '../../../widgets/useTimeline';

const RAYS = [
  G_IMAGE('subject_oral_gif_1.png'),
  G_IMAGE('subject_oral_gif_2.png'),
  G_IMAGE('subject_oral_gif_3.png'),
  G_IMAGE('subject_oral_gif_4.png'),
  G_IMAGE('subject_oral_gif_5.png'),
  G_IMAGE('subject_oral_gif_6.png'),
];

/** The word comes first, then the stars one by one. */
export const PRAISE_MS = 500;
const FADE_MS = 300;
const STAR_MS = 200;
/**
 * Each number serves as key, as place in the sequence and as what is subtracted for the star's
 * share.
 */
const STARS = [0, 1, 2, 3, 4];

/** Tells the child how well it has read, by a word, stars and rays of light. */
export function OralPraise({ score }: { score: number }) {
  const time = useTimeline({ duration: PRAISE_MS + STARS.length * STAR_MS });
  const isStill = useReducedMotion();
  // Without the clamp the value would run on outside its range: the third star, due from 900 to
  // 1100 ms, would start at an opacity of -4.5.
  const appear = (from: number, duration: number) =>
    time.interpolate({ inputRange: [from, from + duration], outputRange: [0, 1], extrapolate: 'clamp' });
  const scale = time.interpolate({
    inputRange: [STAR_MS, PRAISE_MS],
    outputRange: [0.5, 1],
    extrapolate: 'clamp',
  });
  // With 3 stars the shares handed to Star are 3, 2, 1, 0 and -1, so Star has to cope with values
  // outside 0 to 1.
  const stars = starsOfPractice(score);
  // Screen readers get the layer as one element with score and stars in its label, whatever has
  // faded in so far.
  return (
    <View accessible accessibilityLabel={`${score}分，${stars}颗星`} style={styles.layer}>
      {score >= PASSED && (
        <Animated.View style={[styles.rays, { opacity: appear(PRAISE_MS, 1) }]}>
          <GifAnimateView isRunning={!isStill} images={RAYS} interval={100} style={styles.ray} />
        </Animated.View>
      )}
      <View style={styles.stars}>
        {stars > 0 &&
          STARS.map((star) => (
            <Animated.View key={star} style={[styles.star, { opacity: appear(PRAISE_MS + star * STAR_MS, STAR_MS) }]}>
              <Star share={stars - star} size={40} />
            </Animated.View>
          ))}
      </View>
      <Animated.View style={[styles.word, { opacity: appear(0, FADE_MS), transform: [{ scale }] }]}>
        <ImageView source={G_IMAGE(praiseOf(score).picture)} style={styles.wordPicture} />
      </Animated.View>
    </View>
  );
}

const SIDE = G_WIN_WIDTH * 0.7;

/**
 * Stars and word are placed from the middle of the window, so the layer has to cover the whole
 * window for them to meet the rays' centre.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#00000066' },
  rays: { position: 'absolute', top: (G_WIN_HEIGHT - SIDE) / 2, alignSelf: 'center' },
  ray: { width: SIDE, height: SIDE },
  stars: { position: 'absolute', top: G_WIN_HEIGHT / 2 - 40, alignSelf: 'center', flexDirection: 'row' },
  star: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  word: { position: 'absolute', top: G_WIN_HEIGHT / 2 + 5, alignSelf: 'center' },
  wordPicture: { width: 200, height: 70 },
});
