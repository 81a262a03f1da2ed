import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

/** A white cover with the loading picture, for content that must not show before it is complete. */
export function LoadingFullView() {
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel="加载中" style={styles.cover}>
      <Image source={G_IMAGE('loading_data.gif') as number} contentFit="contain" style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#FFF',
  },
  picture: { width: 74, height: 74 },
});
