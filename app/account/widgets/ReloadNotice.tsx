import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';

/** Stands above settings that could not be read, so that nobody takes what is shown for what is set. */
export const ReloadNotice = ({ onPress }: { onPress: () => void }) => (
  <Button accessibilityLabel="重新加载" style={styles.notice} onPress={onPress}>
    <Text style={styles.text}>没有读到最新的设置</Text>
    <Text noFit style={styles.action}>
      重新加载
    </Text>
  </Button>
);

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginTop: 15,
    marginHorizontal: 15,
    paddingHorizontal: 15,
    borderRadius: 14,
    backgroundColor: ViewProps.COLOR_POSITIVE_BG,
  },
  text: { flex: 1, fontSize: 14, color: ViewProps.COLOR_BODY },
  action: { marginLeft: 10, fontSize: 14, fontWeight: '600', color: ViewProps.COLOR_WARNING },
});
