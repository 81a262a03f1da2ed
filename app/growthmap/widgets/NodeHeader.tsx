/*
 * Lays out a page head in the normal flow, so that the content after it starts below it without an
 * offset of its own. A row holds the back picture, the title and an empty box; a press on the
 * picture goes to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import type { ImageName } from '@/resources/images';
import { ImageView } from '@/widgets/basic/ImageView';
import { HEAD_HEIGHT, PAGE_TOP } from './pageTop';

interface NodeHeaderProps {
  title: string;
  color: string;
  backPicture: ImageName;
  onBackPress: () => void;
}

/** The head of a level's page, in the colours of its map. */
export const NodeHeader = ({ title, color, backPicture, onBackPress }: NodeHeaderProps) => (
  <View style={styles.head}>
    <ImageView accessibilityLabel="返回" source={G_IMAGE(backPicture)} style={styles.back} onPress={onBackPress} />
    <Text accessibilityRole="header" noFit numberOfLines={1} style={[styles.title, { color }]}>
      {title}
    </Text>
    <View style={styles.back} />
  </View>
);

/**
 * The empty box shares `back`: 60 on both sides keeps the flexible title centred.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginTop: PAGE_TOP, height: HEAD_HEIGHT },
  back: { width: 60, height: HEAD_HEIGHT },
  title: { flex: 1, fontSize: 18, fontWeight: '600', textAlign: 'center' },
});
