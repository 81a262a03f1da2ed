import { StyleSheet, View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

/** Where the card comes from: the maker's name, and the way to the app. */
export const ShareCardFoot = () => (
  <View style={styles.foot}>
    <ImageView source={G_IMAGE('subject_map_share_icon.png')} style={styles.logo} />
    <ImageView source={G_IMAGE('qr_img.png')} style={styles.code} />
  </View>
);

const styles = StyleSheet.create({
  foot: {
    position: 'absolute',
    bottom: 0,
    left: 30,
    right: 30,
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  logo: { width: 115, height: 40 },
  code: { width: 50, height: 50 },
});
