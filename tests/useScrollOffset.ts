import { useSharedValue } from 'react-native-reanimated';

/** Rows that are dragged follow the list around them. In tests nothing is laid out, and so nothing scrolls. */
export const useScrollOffset = () => useSharedValue(0);
