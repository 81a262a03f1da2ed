/*
 * Picks the footer that fits the state of loading further pages.
 */
import { LoadingMoreFooter, MoreFailedFooter, NoMoreFooter } from './ListFooters';

export type LoadingStatus = 'waiting' | 'loading' | 'failed' | 'allLoaded';

interface LargeListLoadingFooterProps {
  status: LoadingStatus;
  /** Asks again for a page that has failed. */
  onRetry?: () => void;
}

export function LargeListLoadingFooter({ status, onRetry }: LargeListLoadingFooterProps) {
  if (status === 'allLoaded') return <NoMoreFooter text="已经到底啦~" />;
  if (status === 'failed') return <MoreFailedFooter onPress={onRetry} />;
  // Both waiting and loading end here, so the footer already shows loading before a page is asked
  // for.
  return <LoadingMoreFooter />;
}
