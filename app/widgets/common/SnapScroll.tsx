import { type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollViewInstance } from 'react-native';
import type { SnapScrollHandle, SnapScrollProps } from './SnapScrollProps';

/** Scrolls freely and comes to rest on whole steps. */
export function SnapScroll({ ref, ...props }: SnapScrollProps & { ref?: Ref<SnapScrollHandle> }) {
  const { horizontal = false, interval, count, startIndex = 0, onScroll, position, style, children } = props;
  const scroller = useRef<ScrollViewInstance>(null);
  /** Where the content was put, until a finger moves it. */
  const placed = useRef<number>(undefined);
  const placeOf = (index: number) => (horizontal ? { x: index * interval, y: 0 } : { x: 0, y: index * interval });
  const [startPlace] = useState(() => placeOf(startIndex));
  // Android cuts a length to whole pixels. Of one interval that would add up, step by step.
  const restingPlaces = useMemo(() => Array.from({ length: count }, (_, index) => index * interval), [count, interval]);

  useImperativeHandle(ref, () => ({
    scrollTo: (index, animated) => {
      placed.current = index;
      scroller.current?.scrollTo({ ...placeOf(index), animated });
    },
  }));

  const way = horizontal ? 'x' : 'y';
  const handleScroll = useMemo(() => {
    const report = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      onScroll?.(nativeEvent.contentOffset[way]);
    if (!position) return report;
    const follow = { nativeEvent: { contentOffset: { [way]: position } } };
    return Animated.event<NativeScrollEvent>([follow], { useNativeDriver: true, listener: report });
  }, [onScroll, position, way]);
  /** Android scrolls before content that has become longer in the same moment is there: only as far as it went before. */
  const handleContentSize = (): void => {
    if (placed.current !== undefined) scroller.current?.scrollTo({ ...placeOf(placed.current), animated: false });
  };
  return (
    <Animated.ScrollView
      ref={scroller}
      horizontal={horizontal}
      style={style}
      contentOffset={startPlace}
      snapToOffsets={restingPlaces}
      decelerationRate={horizontal ? 'fast' : 'normal'}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollsToTop={false}
      scrollEventThrottle={16}
      // A single slide leaves the finger to the pages around it.
      nestedScrollEnabled={count > 1}
      alwaysBounceHorizontal={false}
      alwaysBounceVertical={false}
      onScroll={handleScroll}
      onScrollBeginDrag={() => {
        placed.current = undefined;
      }}
      onContentSizeChange={handleContentSize}
    >
      {children}
    </Animated.ScrollView>
  );
}
