import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

/** Stands in a navigation bar, whose button takes the name: how the device teaches. */
export const SettingSign = (_props: { accessibilityLabel: string }) => (
  <View style={styles.sign}>
    <ImageView source={G_IMAGE('edify_set.png')} style={styles.icon} />
    <Text noFit style={ViewProps.TEXT_NOTE}>
      设置
    </Text>
  </View>
);

const styles = StyleSheet.create({
  sign: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  icon: { width: 16, height: 16 },
});
