/*
 * Gives the lists of the net disk a common error view with a way to try again. DiskList hands it
 * the failure of the paged rows and the reload handler. The caller's props are spread last, so a
 * renderErrorView among them replaces this one.
 */
import { StyleSheet } from 'react-native';
import { DiskRefusal } from '@/domain/netDisk/platformAnswers';
import { type Failure, reasonOf } from '@/framework';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { PListView, type PListViewProps } from '@/widgets/lists/PListView';

/**
 * Without a failure, or with one that isn't a DiskRefusal, the general title shows and reasonOf
 * fills the detail.
 */
interface DiskFailureProps {
  failure?: Failure;
  onReloadPress?: () => void;
}

/** What can't be loaded, also since the sign-in has failed, can be tried again. */
export const DiskFailure = ({ failure, onReloadPress }: DiskFailureProps) => (
  <GroupNetErrorView
    title={failure instanceof DiskRefusal ? failure.msg : '服务器异常,请稍后再试'}
    detail={failure instanceof DiskRefusal ? '' : reasonOf(failure)}
    style={styles.failed}
    onReloadPress={onReloadPress}
  />
);

/** A list of this area. */
export const DiskList = <Row,>(props: PListViewProps<Row>) => (
  <PListView
    renderErrorView={() => <DiskFailure failure={props.paged?.failure} onReloadPress={props.onPressReload} />}
    {...props}
  />
);

const styles = StyleSheet.create({
  failed: { paddingBottom: 40 },
});
