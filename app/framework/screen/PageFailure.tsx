import { Component, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { getHost, type Subscription } from '../host';

interface PageFailureProps {
  onClose: () => void;
  onReload: () => void;
}

/** Stands in the place of a page that could not be shown. */
export class PageFailure extends Component<PageFailureProps> {
  private backButton: Subscription | undefined;

  override componentDidMount(): void {
    this.backButton = getHost().phone.backButton.addListener(() => {
      this.props.onClose();
      return true;
    });
  }

  override componentWillUnmount(): void {
    this.backButton?.remove();
  }

  override render(): ReactNode {
    const { onClose, onReload } = this.props;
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
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff' },
});
