/*
 * Draws a pressable row with a title, a name and three bars that swing while something plays.
 * `isPlaying` drives both the colours and the animation. One animated value moves all the bars,
 * and each bar maps it to its own scale, so a single loop has to be started and stopped.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ON_ANIMATION_THREAD } from '@/framework/style/animation';
import { useReducedMotion } from '@/framework/style/useReducedMotion';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

/**
 * Shares of `BAR_HEIGHT`, giving bars of 7, 14 and 9.8. They also serve as React keys, so no two
 * may be equal.
 */
const BARS = [0.5, 1, 0.7] as const;
const BAR_HEIGHT = 14;
const SWING_MS = 900;

/**
 * Half a cosine wave: 0 stays 0, 0.5 stays 0.5 and 1 stays 1, but the speed is zero at both ends,
 * so the bars turn around softly.
 */
const swingEasing = (progress: number): number => (1 - Math.cos(Math.PI * progress)) / 2;

/** Three bars that move while the device plays. */
function SoundBars({ isMoving }: { isMoving: boolean }) {
  // The initializer function creates the value once; it then lives through all renders, so a
  // render doesn't reset the swing.
  const [swing] = useState(() => new Animated.Value(0));
  // The hook must stay left of `||`: behind `!isMoving` it would be skipped in some renders, which
  // breaks React's rule that hooks run in the same order each time.
  const isStill = useReducedMotion() || !isMoving;
  useEffect(() => {
    if (isStill) return undefined;
    // `isInteraction: false` keeps this endless animation from holding back work that waits in
    // React Native's `InteractionManager`.
    const moveTo = (toValue: number) =>
      Animated.timing(swing, {
        toValue,
        duration: SWING_MS / 2,
        easing: swingEasing,
        isInteraction: false,
        ...ON_ANIMATION_THREAD,
      });
    // One round goes from 0 to 1 and back in two halves of 450 ms. It ends where it began, so the
    // loop restarts without a jump.
    const animation = Animated.loop(Animated.sequence([moveTo(1), moveTo(0)]));
    animation.start();
    // Runs when the bars become still and when the row unmounts; otherwise the loop would go on.
    return () => animation.stop();
  }, [isStill, swing]);
  return (
    <View style={styles.bars}>
      {BARS.map((height, index) => {
        // The middle bar shrinks while the outer ones grow: at swing 0 the heights are 3.5, 14 and
        // 4.9, at swing 1 they are 7, 5.6 and 9.8.
        const outputRange = index % 2 ? [1, 0.4] : [0.5, 1];
        // A still bar ignores the swing, wherever it stopped, and stands at its full height.
        const scaleY = isStill ? 1 : swing.interpolate({ inputRange: [0, 1], outputRange });
        return (
          <Animated.View
            key={height}
            style={[styles.bar, !isMoving && styles.quietBar, { height: BAR_HEIGHT * height, transform: [{ scaleY }] }]}
          />
        );
      })}
    </View>
  );
}

interface NowPlayingProps {
  isPlaying: boolean;
  name: string;
  onPress: () => void;
}

/** What the child listens to, or has listened to last. */
export function NowPlaying({ isPlaying, name, onPress }: NowPlayingProps) {
  const title = isPlaying ? '正在播放' : '最近播放';
  return (
    <Button
      accessibilityLabel={`${title}：${name}`}
      style={[styles.row, isPlaying && styles.playingRow]}
      onPress={onPress}
    >
      <SoundBars isMoving={isPlaying} />
      <Text style={[styles.title, isPlaying && styles.playingTitle]}>{title}</Text>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
    </Button>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: 14,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: '#F3F5F8',
  },
  playingRow: { backgroundColor: '#FFF6DE' },
  bars: { flexDirection: 'row', alignItems: 'center', gap: 2.5, height: BAR_HEIGHT },
  bar: { width: 3, borderRadius: 1.5, backgroundColor: ViewProps.COLOR_MAIN },
  quietBar: { backgroundColor: ViewProps.COLOR_WEAK_TEXT },
  title: { marginLeft: 10, fontSize: 13, color: ViewProps.COLOR_BODY_MINOR },
  playingTitle: { fontWeight: '600', color: '#C98600' },
  name: { flex: 1, marginHorizontal: 8, fontSize: 14, color: ViewProps.COLOR_TITLE },
  arrow: { width: 12, height: 12 },
});
