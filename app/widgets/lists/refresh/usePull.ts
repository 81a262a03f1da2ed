/*
 * Keeps one Pull for the component's life and mirrors its status into state. Effects hand it the
 * latest handler and refreshing flag, and unmounting stops its timer and animation.
 */
import { useEffect, useState } from 'react';
import { Pull, type PullStatus } from './Pull';

export interface PullProps {
  refreshing: boolean;
  onRefresh?: () => void;
}

export function usePull({ refreshing, onRefresh }: PullProps): { pull: Pull; status: PullStatus } {
  const [status, setStatus] = useState<PullStatus>('waiting');
  const [pull] = useState(() => new Pull(setStatus));
  useEffect(() => pull.setHandler(onRefresh), [pull, onRefresh]);
  useEffect(() => pull.setRefreshing(refreshing), [pull, refreshing]);
  useEffect(() => () => pull.stop(), [pull]);
  return { pull, status };
}
