import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

/** A small box with the loading picture, laid over content that is being loaded. */
export function LoadingView() {
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel="加载中" style={styles.box}>
      <Image source={G_IMAGE('loading_data.gif') as number} contentFit="contain" style={styles.picture} />
    </View>
  );
}

/** Lies over its parent with the loading box at its centre. */
export function LoadingCover({ top = 0 }: { top?: number }) {
  return (
    <View style={[styles.cover, { top }]}>
      <LoadingView />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 110,
    height: 110,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#4D4D4D6F',
  },
  picture: { width: 74, height: 74 },
  cover: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', justifyContent: 'center' },
});
