import { StyleSheet } from 'react-native';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';

interface PageFailureProps {
  onClose: () => void;
  onReload: () => void;
}

/** Stands in the place of a page that could not be shown. */
export function PageFailure({ onClose, onReload }: PageFailureProps) {
  return (
    <GroupNetErrorView
      title="页面打开失败"
      hiddenNavi
      style={styles.page}
      onBackPress={onClose}
      onReloadPress={onReload}
    />
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff' },
});
