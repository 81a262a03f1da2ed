/*
 * Shows one picture or film at a time and moves to the next on a tap. The list comes from the
 * route's parameters, either as plain addresses or as objects, and both are brought to one form
 * before drawing.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { VideoSurface } from '@/widgets/media/VideoSurface';
import type { NativePageProps } from '../../SimulatedArea';

/**
 * If both addresses are given, `url` wins over `path`. Any type other than `video` is drawn as a
 * picture.
 */
interface Medium {
  type?: string;
  url?: string;
  path?: string;
}

/** Pictures and films in full size, beginning with the one that was tapped. Another tap shows the next. */
export function PhotoViewer({ params }: NativePageProps) {
  const media = (params.media ?? params.images ?? []) as (Medium | string)[];
  // The parameter sets only the first position; later ones come from tapping. After the last
  // medium the first follows: with three, 2 becomes 3 % 3 = 0. For an empty list the divisor is
  // held at 1, as a remainder by 0 would be NaN.
  const [index, setIndex] = useState(Number(params.index ?? 0));
  const current = media[index] ?? {};
  const { type, url, path } = typeof current === 'string' ? { url: current } : current;
  const source = url ?? path ?? '';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="下一张"
      style={styles.page}
      onPress={() => setIndex((index + 1) % Math.max(1, media.length))}
    >
      {type === 'video' ? (
        <VideoSurface source={source} isLooping style={styles.medium} />
      ) : (
        <Image source={source} contentFit="contain" style={styles.medium} />
      )}
      <Text style={styles.place}>{`${index + 1}/${media.length}`}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  medium: { width: '100%', aspectRatio: 1 },
  place: { marginTop: 16, textAlign: 'center', fontSize: 13, color: '#7A8A99' },
});
