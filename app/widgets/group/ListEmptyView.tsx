import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ImageView } from '../basic/ImageView';

/** A list without rows. */
export function ListEmptyView({ info = '', style }: { info?: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.container, style]}>
      <ImageView source={G_IMAGE('icon_no_data.png')} style={styles.picture} />
      <Text style={styles.info}>{info}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', paddingTop: 60, paddingBottom: 120 },
  picture: { width: 200, height: 133 },
  info: { marginTop: 28, paddingHorizontal: 30, fontSize: 13, textAlign: 'center', color: '#4D4D4D' },
});
