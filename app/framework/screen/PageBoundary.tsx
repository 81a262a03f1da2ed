import { Component, Fragment, type ReactNode } from 'react';
import { PageContext } from './PageContext';

interface PageBoundaryProps {
  children: ReactNode;
  rootTag?: number;
  onClose: () => void;
}

interface PageBoundaryState {
  hasFailed: boolean;
  /** How often the page was started anew. */
  restarts: number;
}

let openedPages = 0;

/** Keeps a page's fault inside the page: the others stay as they are, and another try starts it afresh. */
export class PageBoundary extends Component<PageBoundaryProps, PageBoundaryState> {
  override state = { hasFailed: false, restarts: 0 };

  private readonly firstPlace = {
    rootTag: this.props.rootTag,
    openingNumber: ++openedPages,
    giveUp: () => this.setState({ hasFailed: true }),
    startAnew: () => this.setState(({ restarts }) => ({ restarts: restarts + 1 })),
    isStartedAnew: false,
  };
  private readonly laterPlace = { ...this.firstPlace, isStartedAnew: true };

  static getDerivedStateFromError(): { hasFailed: boolean } {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown): void {
    Logger.info('A page could not be shown.', error);
  }

  override render(): ReactNode {
    const { hasFailed, restarts } = this.state;
    if (hasFailed) {
      // What hardly ever shows needn't run at every start. It must be there without a connection, though.
      const { PageFailure } = require('./PageFailure') as typeof import('./PageFailure');
      return <PageFailure onClose={this.props.onClose} onReload={() => this.setState({ hasFailed: false })} />;
    }
    return (
      <PageContext.Provider value={restarts > 0 ? this.laterPlace : this.firstPlace}>
        <Fragment key={restarts}>{this.props.children}</Fragment>
      </PageContext.Provider>
    );
  }
}
