/*
 * Shows how far an upload has come as current/count, for example 2/5, in a panel whose polite live
 * region lets Android's screen reader announce a new count without interrupting what it is saying.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';

interface UploadProgress {
  current: number;
  count: number;
}

export const RecordNoteUploadProgressDialog = ({ current, count }: UploadProgress) => (
  <View accessibilityLiveRegion="polite" style={styles.panel}>
    <Text style={ViewProps.TEXT_TITLE}>{`当前进度：${current}/${count}`}</Text>
    <Text style={ViewProps.TEXT_NOTE}>录音正在上传中</Text>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    gap: ViewProps.SPACE_SMALL,
    minWidth: 200,
    padding: 24,
    alignItems: 'center',
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
});
