import type { NoticeCalls } from '@/framework/host/contract/NoticeCalls';
import type { Simulation } from './Simulation';

/** The simulated host's own pages are drawn anew each time: only what goes on to the app's pages matters. */
export const createNoticeCalls = ({ emit }: Simulation): NoticeCalls => ({
  notifyToNative(name) {
    if (name === 'NOTIFY_REFRESH_BIGBABY') emit(name, {});
  },
  commentDidSend: () => {},
  signInfoUpdate: () => {},
  refreshUnReadMessageState: () => {},
});
