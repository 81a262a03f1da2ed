import { Component, type ReactNode } from 'react';
import { PageContext } from './PageContext';

interface PageBoundaryProps {
  children: ReactNode;
  rootTag?: number;
  onClose: () => void;
}

/** Keeps a page's fault inside the page: the others stay as they are, and another try starts it afresh. */
export class PageBoundary extends Component<PageBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  private readonly place = { rootTag: this.props.rootTag, giveUp: () => this.setState({ hasFailed: true }) };

  static getDerivedStateFromError(): { hasFailed: boolean } {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown): void {
    Logger.info('A page could not be shown.', error);
  }

  override render(): ReactNode {
    if (this.state.hasFailed) {
      // What hardly ever shows needn't run at every start. It must be there without a connection, though.
      const { PageFailure } = require('./PageFailure') as typeof import('./PageFailure');
      return <PageFailure onClose={this.props.onClose} onReload={() => this.setState({ hasFailed: false })} />;
    }
    return <PageContext.Provider value={this.place}>{this.props.children}</PageContext.Provider>;
  }
}
