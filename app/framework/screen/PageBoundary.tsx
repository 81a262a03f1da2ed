import { Component, type ReactNode } from 'react';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';

interface PageBoundaryProps {
  children: ReactNode;
  onClose: () => void;
  onReload: () => void;
}

/** Keeps a fault while drawing inside its page: the page offers to draw again, the others stay as they are. */
export class PageBoundary extends Component<PageBoundaryProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError(): { failed: boolean } {
    return { failed: true };
  }

  override componentDidCatch(error: unknown): void {
    Logger.info('A page could not be drawn.', error);
  }

  override render(): ReactNode {
    if (!this.state.failed) return this.props.children;
    return (
      <GroupNetErrorView
        title="页面显示出错"
        hiddenNavi
        onBackPress={this.props.onClose}
        onReloadPress={() => this.setState({ failed: false }, this.props.onReload)}
      />
    );
  }
}
