/*
 * Covers the whole area of its parent with black, a message and a reload button. It keeps no
 * state: the owner decides what `onReload` does and when to take this view away again.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework/style/Text';
import { NButton } from '../basic/NButton';

/** Stands in the place of a video that could not be loaded. */
export function VideoFailure({ onReload }: { onReload: () => void }) {
  return (
    <View style={styles.page}>
      <Text noFit style={styles.text}>
        视频加载失败
      </Text>
      <NButton isBordered text="重新加载" style={styles.reload} onPress={onReload} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  text: { fontSize: 15, color: '#d4d4d4' },
  reload: { width: 140, height: 40, marginTop: 20 },
});
