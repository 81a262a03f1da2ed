/*
 * Lays out one strip of fixed height: the cover at the left, the title above its stars in the
 * middle, and the QR code above a line of info at the right. The row keeps no state, so it follows
 * `resource` and `qrurl` alone. With an empty `qrurl` the whole right block drops out, info line
 * included, and the texts take over its width.
 */
import { StyleSheet, View } from 'react-native';
import { SmallStars } from '@/domain/comments/SmallStars';
import { Text, ViewProps } from '@/framework';
import { Image } from '@/widgets/basic/Image';
import { ImageView } from '@/widgets/basic/ImageView';
import type { SharedResource } from '../../api/CommentApi';

/** What the comment is about, with the QR code that leads there. */
export const SharedResourceRow = ({ resource, qrurl }: { resource: SharedResource; qrurl: string }) => (
  <View style={styles.row}>
    <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(resource.coverUrl)} style={styles.cover} />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {resource.title}
      </Text>
      <SmallStars score={resource.score} />
    </View>
    {qrurl !== '' && (
      <View style={styles.qr}>
        <Image source={{ uri: qrurl }} accessibilityLabel="二维码" style={styles.qrCode} />
        <Text numberOfLines={1} style={styles.info}>
          {resource.info}
        </Text>
      </View>
    )}
  </View>
);

/**
 * The texts get what the fixed parts leave. In a row 345 wide the cover takes 70, the margins
 * around the texts 20 and the QR block at most 80, so at least 175 remain.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 90,
    marginHorizontal: 15,
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
  },
  cover: { width: 70, height: 70, borderRadius: 8, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 10, gap: 8 },
  title: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  qr: { alignItems: 'center', maxWidth: 80 },
  qrCode: { width: 44, height: 44 },
  info: { marginTop: 5, fontSize: 9, color: ViewProps.COLOR_SUBTITLE },
});
