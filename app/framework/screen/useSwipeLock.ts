import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext } from 'react';

/**
 * On an iPhone a finger that moves to the right near the left edge swipes the page away, whatever it was about to drag.
 * What is dragged there holds the page meanwhile.
 */
export function useSwipeLock(): (isLocked: boolean) => void {
  const navigation = useContext(NavigationContext);
  return useCallback(
    (isLocked) => navigation?.setOptions({ gestureEnabled: isLocked ? false : undefined }),
    [navigation],
  );
}
