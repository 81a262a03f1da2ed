import { createContext } from 'react';
import type Animated from 'react-native-reanimated';
import type { AnimatedRef } from 'react-native-reanimated';

/** What scrolls around the rows that are sorted. */
export const SortScrollContext = createContext<AnimatedRef<Animated.ScrollView> | undefined>(undefined);
