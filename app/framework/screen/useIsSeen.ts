import { useContext, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { isAppInFront } from '../application/inFront';
import { PageShownContext } from './PageShown';

const followApp = (onChange: () => void): (() => void) => {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
};

/** Whether the parent sees the page at this moment: nothing lies over it, and the app is in front. */
export function useIsSeen(): boolean {
  const isInFront = useSyncExternalStore(followApp, isAppInFront);
  return useContext(PageShownContext) && isInFront;
}
