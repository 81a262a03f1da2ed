import { Component, createRef, type ReactNode } from 'react';
import { Empty } from '../basic/Empty';
import { GroupNetErrorView } from '../basic/GroupNetErrorView';
import type { DrawnByScreen } from './KeptDrawing';
import { type ListCore, type ShownPages, standingStatus } from './ListCore';

interface ShownRows<Row> extends ShownPages {
  rows: Row[];
}

export interface ToldListProps extends DrawnByScreen {
  /** Of a `PagedList`; in place of the methods that show rows and states. */
  paged?: ShownPages;
  /** Loads anew after a failure; only the list's own error view needs it. */
  onPressReload?: () => void;
  scrollEnabled?: boolean;
}

interface ToldListState<Row> {
  told: ShownRows<Row>;
  isCovered: boolean;
  isScrollable: boolean;
}

/** A list whose screen tells it through methods what to show, or hands over what a `PagedList` has. */
export abstract class ToldList<Row, Props extends ToldListProps> extends Component<Props, ToldListState<Row>> {
  override state: ToldListState<Row> = {
    told: { rows: this.firstRows(), hasMore: true, status: 'waiting' },
    isCovered: false,
    isScrollable: this.props.scrollEnabled !== false,
  };

  protected readonly core = createRef<ListCore>();

  protected firstRows(): Row[] {
    return [];
  }

  showLoading(): void {
    this.setState({ isCovered: true });
  }

  hideLoading(): void {
    this.setState({ isCovered: false });
  }

  protected tell(change: Partial<ShownRows<Row>>, onTold?: () => void): void {
    this.setState(({ told }) => ({ told: { ...told, before: undefined, ...change } }), onTold);
  }

  protected tellRefresh(onTold?: () => void, hasMore = this.state.told.hasMore): void {
    this.tell({ hasMore, status: 'refreshing', before: standingStatus(this.state.told) }, onTold);
  }

  /** Whatever was asked for before, there are more pages or none. */
  protected tellMore(hasMore: boolean): void {
    this.setState(({ told }) => {
      const isPageDue = told.status === 'loadingMore' || told.status === 'moreFailed';
      return { told: { ...told, hasMore, status: isPageDue ? 'ready' : told.status } };
    });
  }

  protected readonly renderOwnEmpty = (): ReactNode => <Empty />;

  protected readonly renderOwnError = (): ReactNode => <GroupNetErrorView onReloadPress={this.props.onPressReload} />;
}
