import { StyleSheet } from 'react-native';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { PListView, type PListViewProps } from '@/widgets/lists/PListView';

/** What can't be loaded, also since the sign-in has failed, can be tried again. */
export const DiskFailure = ({ onReloadPress }: { onReloadPress?: () => void }) => (
  <GroupNetErrorView title="服务器异常,请稍后再试" style={styles.failed} onReloadPress={onReloadPress} />
);

/** A list of this area. */
export const DiskList = <Row,>(props: PListViewProps<Row>) => (
  <PListView renderErrorView={() => <DiskFailure onReloadPress={props.onPressReload} />} {...props} />
);

const styles = StyleSheet.create({
  failed: { paddingBottom: 40 },
});
