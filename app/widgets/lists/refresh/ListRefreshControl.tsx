import { useContext, useEffect, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { ViewProps } from '@/framework';
import { PageShownContext } from '@/framework/screen/PageShown';
import { ANSWER_MS } from './Pull';

/** Pull to refresh as the phone's own lists have it. */
export function ListRefreshControl({ refreshing, onRefresh, ...props }: RefreshControlProps) {
  // A list that reads itself again stays where it is: an iPhone's control that nobody has pulled moves the rows.
  const [isPulled, setIsPulled] = useState(false);
  // And once another page covers its own it doesn't close any more, so it does so before.
  const isRefreshSeen = useContext(PageShownContext) && refreshing;
  useEffect(() => {
    if (!isPulled || isRefreshSeen) return undefined;
    const timer = setTimeout(() => setIsPulled(false), ANSWER_MS);
    return () => clearTimeout(timer);
  }, [isPulled, isRefreshSeen]);
  const handlePull = (): void => {
    setIsPulled(true);
    void onRefresh?.();
  };
  return (
    <RefreshControl
      colors={[ViewProps.COLOR_MAIN]}
      tintColor={ViewProps.COLOR_MAIN}
      {...props}
      refreshing={isRefreshSeen && isPulled}
      onRefresh={handlePull}
    />
  );
}
