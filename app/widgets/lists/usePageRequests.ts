import { useRef, useState } from 'react';

interface PageRequestProps {
  data?: readonly unknown[];
  showLoadingView: boolean;
  canLoadMore: boolean;
  onLoadMore?: () => void;
}

type PageStatus = 'idle' | 'asked' | 'missing';

/**
 * A screen answers a request for the next page with other rows. When it has shown that it loads, and then no longer, with
 * the same rows as before, the page is missing.
 */
export function usePageRequests({ data, showLoadingView, canLoadMore, onLoadMore }: PageRequestProps) {
  const count = data?.length ?? 0;
  const [page, setPage] = useState({ status: 'idle' as PageStatus, data, count, showLoadingView });
  // Two events may come before the next drawing.
  const askedFor = useRef<object>(null);

  const isAnswered = data !== page.data || count !== page.count;
  if (isAnswered || showLoadingView !== page.showLoadingView) {
    const isMissing = page.status === 'asked' && !showLoadingView;
    const status: PageStatus = isAnswered ? 'idle' : isMissing ? 'missing' : page.status;
    setPage({ status, data, count, showLoadingView });
  }

  const ask = (): boolean => {
    if (!canLoadMore || showLoadingView || page.status === 'asked' || askedFor.current === page) return false;
    askedFor.current = page;
    setPage({ ...page, status: 'asked' });
    onLoadMore?.();
    return true;
  };
  return { ask, isPageMissing: page.status === 'missing' };
}
