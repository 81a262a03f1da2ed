import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext } from 'react';
import { Platform } from 'react-native';

/** Left out, it follows the transitions: whoever has asked an iPhone for less motion couldn't swipe back any more. */
export const SWIPES_BACK = Platform.OS === 'ios' ? true : undefined;

/**
 * On an iPhone a finger that moves to the right near the left edge swipes the page away, whatever it was about to drag.
 * What is dragged there holds the page meanwhile.
 */
export function useSwipeLock(): (isLocked: boolean) => void {
  const navigation = useContext(NavigationContext);
  return useCallback(
    (isLocked) => navigation?.setOptions({ gestureEnabled: isLocked ? false : SWIPES_BACK }),
    [navigation],
  );
}
