/*
 * Stands in for a native page by showing the texts and the picture found among its parameters,
 * followed by a fixed closing line.
 */
import { Image } from 'expo-image';
import { StyleSheet, Text, View } from 'react-native';

/**
 * Parameters are of unknown type, so anything but a filled string is dropped.
 */
const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** A page of the host that no area has drawn yet: what the app has told it about its subject. */
export function PlainHostPage({ params }: { params: Record<string, unknown> }) {
  const { name, title, desc, describe, coverUrl, image } = params;
  // The first usable one wins: an empty `coverUrl` gives way to `image`.
  const picture = [coverUrl, image].find(isText);
  // The first line left becomes the heading: without a name, that is the title.
  const lines = [name, title, desc, describe].filter(isText);
  return (
    <View style={styles.page}>
      {picture && <Image source={picture} contentFit="cover" style={styles.picture} />}
      {lines.map((line, index) => (
        <Text key={index} style={index === 0 ? styles.title : styles.text}>
          {line}
        </Text>
      ))}
      <Text style={styles.text}>从这里起，由手机应用自己的页面继续。</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 12, paddingTop: 40 },
  picture: { width: 160, height: 160, borderRadius: 16 },
  title: { fontSize: 18, fontWeight: '600', textAlign: 'center', color: '#26323F' },
  text: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: '#7A8A99' },
});
