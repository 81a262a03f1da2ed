import { StyleSheet } from 'react-native';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { PListView, type PListViewProps } from '@/widgets/lists/PListView';

/** A list of this area: what can't be loaded, also since the sign-in has failed, can be tried again. */
export const DiskList = <Row,>(props: PListViewProps<Row>) => (
  <PListView
    renderErrorView={() => (
      <GroupNetErrorView title="服务器异常,请稍后再试" style={styles.failed} onReloadPress={props.onPressReload} />
    )}
    {...props}
  />
);

const styles = StyleSheet.create({
  failed: { paddingBottom: 40 },
});
