/*
 * Puts a picture at the left of a row and, if a code is given, the code with its caption at the
 * right.
 */
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { ImageView } from '@/widgets/basic/ImageView';

interface QrFooterProps {
  /** The maker's or the device's name. */
  picture: ImageName;
  /** Without a code there is only the picture. */
  qr?: ImageSourcePropType;
  /**
   * Drawn, and read out, only together with the code.
   */
  caption: string;
}

/** The end of a shared picture: where it comes from. */
export const QrFooter = ({ picture, qr, caption }: QrFooterProps) => (
  <View style={styles.footer}>
    <ImageView source={G_IMAGE(picture)} style={styles.logo} />
    {qr && (
      <View style={styles.code}>
        <ImageView accessibilityLabel="二维码" source={qr} style={styles.qr} />
        <Text noFit numberOfLines={2} style={styles.caption}>
          {caption}
        </Text>
      </View>
    )}
  </View>
);

/**
 * The height is a minimum because the caption can take two lines. With one line the code's column
 * needs 60 + 4 + 14 and the padding 20, which fits into 105; with two it comes to 112 and the
 * footer grows.
 */
const styles = StyleSheet.create({
  footer: {
    minHeight: 105,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 10,
    paddingHorizontal: 20,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  logo: { width: 117, height: 40 },
  code: { maxWidth: 160, alignItems: 'center', gap: 4 },
  qr: { width: 60, height: 60 },
  caption: { fontSize: 10, lineHeight: 14, textAlign: 'center', color: ViewProps.COLOR_BODY },
});
