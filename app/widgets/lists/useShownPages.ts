import { useState } from 'react';
import type { ShownPages } from './ListCore';
import type { PListViewProps } from './PListView';

type PageStatus = 'ready' | 'loadingMore' | 'missing';

function statusOf<Row>(props: PListViewProps<Row>, page: PageStatus): ShownPages['status'] {
  if (props.showErrorView && !props.data?.length) return 'failed';
  if (props.showLoadingView) return 'loading';
  if (props.refreshing) return 'refreshing';
  return props.loadMoreFailed ? 'moreFailed' : page;
}

/**
 * What a list knows of its pages when its screen only hands over rows. The screen answers a request for the next page
 * with other rows. When it has shown that it loads, and then no longer, with the same rows as before, the page is
 * missing.
 */
export function useShownPages<Row>(props: PListViewProps<Row>): { shown: ShownPages; loadMore: () => void } {
  const { paged, data, showLoadingView = false, hasMoreData = false, onLoadMore } = props;
  const count = data?.length ?? 0;
  const [page, setPage] = useState({ status: 'ready' as PageStatus, data, count, showLoadingView });

  const isAnswered = data !== page.data || count !== page.count;
  if (isAnswered || showLoadingView !== page.showLoadingView) {
    const isMissing = page.status === 'loadingMore' && !showLoadingView;
    const status: PageStatus = isAnswered ? 'ready' : isMissing ? 'missing' : page.status;
    setPage({ status, data, count, showLoadingView });
  }

  const loadMore = (): void => {
    if (!paged) setPage({ ...page, status: 'loadingMore' });
    onLoadMore?.();
  };
  return { shown: paged ?? { hasMore: hasMoreData, status: statusOf(props, page.status) }, loadMore };
}
