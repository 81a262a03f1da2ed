/*
 * Shows shared content the way its receiver would see it. Content with a `path` is drawn as a
 * picture, anything else as a link card, and the scene decides which heading stands above.
 */
import { Image } from 'expo-image';
import { StyleSheet, Text, View } from 'react-native';
import type { WechatContent } from '@/framework/host/HostModules';
import { toAddress } from '@/framework/host/withPaths';
import type { NativePageProps } from '../../SimulatedArea';

/**
 * Compared strictly with the `scene` parameter, so the text `'1'` or a missing scene gets the
 * family heading.
 */
const MOMENTS = 1;

/**
 * An empty title is replaced by the address as well, which `??` would not do. Without an image the
 * text takes the whole width.
 */
function LinkCard({ title, desc, image, url }: WechatContent) {
  return (
    <View style={styles.card}>
      <Text numberOfLines={2} style={styles.title}>
        {title || url}
      </Text>
      <View style={styles.row}>
        <Text numberOfLines={3} style={styles.text}>
          {desc}
        </Text>
        {image ? <Image source={image} contentFit="cover" style={styles.thumbnail} /> : null}
      </View>
    </View>
  );
}

/** What was shared, as it arrives at a friend's. */
export function SharedCard({ params }: NativePageProps) {
  // Without content the page still draws, with a card that has nothing in it. The cast checks
  // nothing at run time. If a `path` is there, title, text and address are not shown.
  const content = (params.content ?? {}) as WechatContent;
  return (
    <View style={styles.page}>
      <Text style={styles.place}>{params.scene === MOMENTS ? '朋友圈' : '家人'}</Text>
      {content.path ? (
        <Image
          source={toAddress(content.path)}
          contentFit="contain"
          contentPosition="top right"
          style={styles.picture}
        />
      ) : (
        <LinkCard {...content} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { marginBottom: 24 },
  place: { marginBottom: 16, textAlign: 'center', fontSize: 13, color: '#98A5B3' },
  card: { alignSelf: 'flex-end', width: 260, padding: 14, borderRadius: 8, backgroundColor: '#fff' },
  title: { fontSize: 16, lineHeight: 22, color: '#26323F' },
  row: { flexDirection: 'row', gap: 10, marginTop: 6 },
  text: { flex: 1, fontSize: 12, lineHeight: 17, color: '#7A8A99' },
  thumbnail: { width: 50, height: 50, borderRadius: 4 },
  picture: { width: '100%', height: 460 },
});
