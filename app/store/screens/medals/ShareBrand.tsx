import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

interface ShareBrandProps {
  /** On a picture the texts are light. */
  isOnPicture?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The lowest line of a shared picture: whose it is, and the code that leads to the app. */
export const ShareBrand = ({ isOnPicture = false, style }: ShareBrandProps) => (
  <View style={[styles.line, style]}>
    <ImageView source={G_IMAGE('icon_share_logo.png')} style={styles.logo} />
    <View style={styles.texts}>
      <ImageView source={G_IMAGE(isOnPicture ? 'icon_share_vlk_3.png' : 'icon_share_vlk_1.png')} style={styles.name} />
      <ImageView
        source={G_IMAGE(isOnPicture ? 'icon_share_vlk_4.png' : 'icon_share_vlk_2.png')}
        style={styles.slogan}
      />
    </View>
    <ImageView source={G_IMAGE('qr_img.png')} style={styles.code} />
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 20 },
  logo: { width: 54, height: 54 },
  texts: { flex: 1, gap: 6 },
  name: { width: 65, height: 23 },
  slogan: { width: 90, height: 15 },
  code: { width: 50, height: 50 },
});
