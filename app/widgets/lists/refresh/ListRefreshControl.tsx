import { useEffect, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { ViewProps } from '@/framework';
import { ANSWER_MS } from './Pull';

/** Pull to refresh as the phone's own lists have it. */
export function ListRefreshControl({ refreshing, onRefresh, ...props }: RefreshControlProps) {
  // A list that reads itself again stays where it is: an iPhone's control that nobody has pulled moves the rows.
  const [isPulled, setIsPulled] = useState(false);
  useEffect(() => {
    if (!isPulled || refreshing) return undefined;
    const timer = setTimeout(() => setIsPulled(false), ANSWER_MS);
    return () => clearTimeout(timer);
  }, [isPulled, refreshing]);
  const handlePull = (): void => {
    setIsPulled(true);
    void onRefresh?.();
  };
  return (
    <RefreshControl
      colors={[ViewProps.COLOR_MAIN]}
      tintColor={ViewProps.COLOR_MAIN}
      {...props}
      refreshing={refreshing && isPulled}
      onRefresh={handlePull}
    />
  );
}
