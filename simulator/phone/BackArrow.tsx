import { Image } from 'expo-image';
import { Pressable, StyleSheet } from 'react-native';

/** Leaves one of the host's own pages; it looks as on the app's. */
export const BackArrow = ({ onPress }: { onPress: () => void }) => (
  <Pressable accessibilityRole="button" accessibilityLabel="返回" style={styles.button} onPress={onPress}>
    <Image source={G_IMAGE('icon_navi_back.png') as number} contentFit="contain" style={styles.arrow} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { width: 48, height: 44, justifyContent: 'center', paddingLeft: 15 },
  arrow: { width: 8, height: 16 },
});
