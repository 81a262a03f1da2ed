import type { ViewStyle } from 'react-native';

/** For what a finger draws or drags: a browser would take it for scrolling. */
export const KEEPS_FINGER = { touchAction: 'none' } as ViewStyle;
