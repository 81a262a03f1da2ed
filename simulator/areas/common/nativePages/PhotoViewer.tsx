import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { VideoSurface } from '@/widgets/media/VideoSurface';
import type { NativePageProps } from '../../SimulatedArea';

interface Medium {
  type?: string;
  url?: string;
  path?: string;
}

/** Pictures and films in full size, below each other. */
export function PhotoViewer({ params }: NativePageProps) {
  const media = (params.media ?? params.images ?? []) as (Medium | string)[];
  return (
    <View style={styles.page}>
      {media.map((medium, index) => {
        const { type = 'image', url, path } = typeof medium === 'string' ? { url: medium } : medium;
        const source = url ?? path ?? '';
        return type === 'video' ? (
          <VideoSurface key={index} source={source} isLooping style={styles.medium} />
        ) : (
          <Image key={index} source={source} contentFit="contain" style={styles.medium} />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12 },
  medium: { width: '100%', aspectRatio: 1 },
});
