import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, type ScrollViewInstance } from 'react-native';
import type { SnapScrollHandle, SnapScrollProps } from './SnapScrollProps';

/** Scrolls freely and comes to rest on whole steps. */
export function SnapScroll({ ref, ...props }: SnapScrollProps & { ref?: Ref<SnapScrollHandle> }) {
  const { horizontal = false, interval, startIndex = 0, onScroll, style, children } = props;
  const scroller = useRef<ScrollViewInstance>(null);
  const placeOf = (index: number) => (horizontal ? { x: index * interval, y: 0 } : { x: 0, y: index * interval });
  const [startPlace] = useState(() => placeOf(startIndex));

  useImperativeHandle(ref, () => ({
    scrollTo: (index, animated) => scroller.current?.scrollTo({ ...placeOf(index), animated }),
  }));

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    onScroll?.(horizontal ? nativeEvent.contentOffset.x : nativeEvent.contentOffset.y);
  };
  return (
    <ScrollView
      ref={scroller}
      horizontal={horizontal}
      style={style}
      contentOffset={startPlace}
      snapToInterval={interval}
      decelerationRate={horizontal ? 'fast' : 'normal'}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      nestedScrollEnabled
      onScroll={handleScroll}
    >
      {children}
    </ScrollView>
  );
}
