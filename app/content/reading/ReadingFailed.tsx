import { StyleSheet } from 'react-native';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';

/** A report could not be loaded. On the sunny ground the usual grey can't be read. */
export const ReadingFailed = ({ onReloadPress }: { onReloadPress: () => void }) => (
  <GroupNetErrorView textStyle={styles.text} onReloadPress={onReloadPress} />
);

const styles = StyleSheet.create({ text: { color: '#26323F' } });
