import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

/** The picture of one thing that a card of the device home lists. */
export const HomeCardCover = ({ coverUrl }: { coverUrl?: string }) => (
  <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
);

const styles = StyleSheet.create({
  cover: { width: 46, height: 46, borderRadius: ViewProps.CORNER_SMALL, overflow: 'hidden' },
});
