/*
 * Closes a poster with a white strip: the logo on the left and, where there is a code, the code
 * with its caption on the right.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

/** The end of a reading poster: where it comes from. */
export const PosterFooter = ({ qrImage, caption }: { qrImage: string; caption: string }) => (
  <View style={styles.footer}>
    <ImageView source={G_IMAGE('book_study_share_yellow.png')} style={styles.logo} />
    {qrImage !== '' && (
      <View style={styles.code}>
        <ImageView source={{ uri: qrImage }} style={styles.qr} />
        <Text noFit style={styles.caption}>
          {caption}
        </Text>
      </View>
    )}
  </View>
);

/**
 * The strip keeps its height with or without a code, whose column takes 60 + 4 + 14 = 78 of the
 * 100. Without a code, space-between leaves the logo at the left.
 */
const styles = StyleSheet.create({
  footer: {
    alignSelf: 'stretch',
    height: 100,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 20,
    paddingHorizontal: 20,
    backgroundColor: '#FFF',
  },
  logo: { width: G_PD_WIDTH(145), height: G_PD_WIDTH(52) },
  code: { alignItems: 'center', gap: 4 },
  qr: { width: 60, height: 60 },
  caption: { fontSize: 10, lineHeight: 14, color: '#596C80' },
});
