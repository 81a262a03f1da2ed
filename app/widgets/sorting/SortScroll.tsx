import type { ScrollViewProps } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { SortScrollContext } from './SortScrollContext';

/** A scroll view that goes on scrolling while a row of `SortableRows` is dragged to its edge. */
export function SortScroll(props: ScrollViewProps) {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  return (
    <SortScrollContext value={scroller}>
      <Animated.ScrollView ref={scroller} {...props} />
    </SortScrollContext>
  );
}
