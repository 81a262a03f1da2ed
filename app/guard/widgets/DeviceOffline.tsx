import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

/** In place of a page that only the device itself can fill. */
export const DeviceOffline = () => (
  <View style={styles.place}>
    <ImageView source={G_IMAGE('icon_device_offline.png')} resizeMode="contain" style={styles.picture} />
    <Text style={styles.text}>{'当前设备不在线\n请保持设备在线后查看'}</Text>
  </View>
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 40 },
  picture: { width: 180, height: 150 },
  text: { ...ViewProps.TEXT_BODY, textAlign: 'center' },
});
