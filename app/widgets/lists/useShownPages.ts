import { useState } from 'react';
import type { ShownPages } from './ListCore';
import type { PListViewProps } from './PListView';

function statusOf<Row>(props: PListViewProps<Row>, isAsked: boolean): ShownPages['status'] {
  if (props.showErrorView && !props.data?.length) return 'failed';
  if (props.showLoadingView) return 'loading';
  if (props.refreshing) return 'refreshing';
  if (props.loadMoreFailed) return 'moreFailed';
  return isAsked ? 'loadingMore' : 'ready';
}

/**
 * What a list knows of its pages when its screen only hands over rows. The screen answers a request for the next page
 * with other rows, or by showing that it loads.
 */
export function useShownPages<Row>(props: PListViewProps<Row>): { shown: ShownPages; loadMore: () => void } {
  const { paged, data, showLoadingView = false, hasMoreData = false, onLoadMore } = props;
  const count = data?.length ?? 0;
  const [page, setPage] = useState({ isAsked: false, data, count, showLoadingView });
  if (data !== page.data || count !== page.count || showLoadingView !== page.showLoadingView) {
    setPage({ isAsked: false, data, count, showLoadingView });
  }

  const loadMore = (): void => {
    if (!paged) setPage({ ...page, isAsked: true });
    onLoadMore?.();
  };
  return { shown: paged ?? { hasMore: hasMoreData, status: statusOf(props, page.isAsked) }, loadMore };
}
