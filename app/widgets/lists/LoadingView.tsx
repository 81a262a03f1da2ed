import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '../basic/Image';

/** The loading picture at the centre of a box. */
export function LoadingPicture({ size = 74, style }: { size?: number; style?: StyleProp<ViewStyle> }) {
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel="加载中" style={[styles.centred, style]}>
      <Image
        source={G_IMAGE('loading_data.gif') as number}
        contentFit="contain"
        style={{ width: size, height: size }}
      />
    </View>
  );
}

/** A small box with the loading picture, laid over content that is being loaded. */
export const LoadingView = () => <LoadingPicture style={styles.box} />;

/** Lies over its parent with the loading box at its centre. */
export function LoadingCover({ top = 0 }: { top?: number }) {
  return (
    <View style={[styles.cover, styles.centred, { top }]}>
      <LoadingView />
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 110, height: 110, borderRadius: 12, backgroundColor: '#4D4D4D6F' },
  cover: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
