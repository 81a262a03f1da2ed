/*
 * Lays slides in a row inside a `SnapScroll`, which does the scrolling and snapping, and adds a
 * look that depends on the distance from the active place and a report of the slide at rest.
 * Offsets reach `handleScroll`, whose timer calls `rest` once they stop coming. Apart from that,
 * `offset` is passed down as `position` and drives the opacity and scale of the slides.
 * Throughout, an offset of index times `itemWidth` means that this slide is active.
 */
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SnapScroll } from './SnapScroll';
import type { SnapScrollHandle } from './SnapScrollProps';

export interface CarouselHandle {
  /**
   * Animated unless told otherwise. While there are no slides no scroller is mounted, and the call
   * does nothing.
   */
  scrollTo(index: number, animated?: boolean): void;
}

interface CarouselProps<Item> {
  ref?: Ref<CarouselHandle>;
  data: readonly Item[];
  renderItem: (slide: { item: Item; index: number }) => ReactElement;
  sliderWidth: number;
  itemWidth: number;
  itemHeight?: number;
  /** The slide to begin with, also when the slides come late. */
  startIndex?: number;
  /** Another slide has come to rest, moved by a finger or by `scrollTo`. */
  onRest?: (index: number) => void;
  activeSlideAlignment?: 'start' | 'center' | 'end';
  inactiveSlideScale?: number;
  inactiveSlideOpacity?: number;
  containerCustomStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Slides that have not moved for this long are at rest. */
const REST_MS = 140;
/** Phones put slides to rest on whole pixels. */
const NEARLY = 2;
/**
 * The share of the free space that goes before the active slide.
 */
const SPACE_BEFORE = { start: 0, center: 0.5, end: 1 };

/** Slides side by side that come to rest one by one. */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { data, renderItem, sliderWidth, itemWidth, itemHeight, activeSlideAlignment = 'center' } = props;
  const { inactiveSlideScale = 1, inactiveSlideOpacity = 1, startIndex = 0, onRest } = props;
  // Begins at the offset of the first slide shown, so the looks are right before any scroll event.
  const [offset] = useState(() => new Animated.Value(startIndex * itemWidth));
  const scroller = useRef<SnapScrollHandle>(null);
  // Begins at `startIndex`, so coming to rest there is not reported as a change. A ref, because a
  // change needs no render.
  const resting = useRef(startIndex);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A timer still waiting at unmount would otherwise call `onRest` afterwards.
  useEffect(() => () => clearTimeout(restTimer.current), []);
  useImperativeHandle(props.ref, () => ({
    scrollTo: (index, animated = true) => scroller.current?.scrollTo(index, animated),
  }));
  const changesSlides = inactiveSlideScale !== 1 || inactiveSlideOpacity !== 1;
  const space = sliderWidth - itemWidth;
  // With a slider of 375 and slides of 300, 75 is free: centred slides get 37.5 on each side,
  // `start` puts all 75 after them.
  const before = space * SPACE_BEFORE[activeSlideAlignment];

  // For slides 300 wide, position 601 is 1 away from slide 2 and counts as rest; 640 also rounds
  // to 2 but is 40 away and is ignored.
  const rest = (position: number): void => {
    const index = Math.round(position / itemWidth);
    // A finger may hold the slides anywhere.
    const isPlaced = Math.abs(position - index * itemWidth) <= NEARLY;
    if (!isPlaced || index === resting.current) return;
    resting.current = index;
    onRest?.(index);
  };
  const handleScroll = (position: number): void => {
    // Each event starts the wait again, so only the last position of a movement reaches `rest`.
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(() => rest(position), REST_MS);
  };

  // For slide 2 at a width of 300 the inputs are 300, 600 and 900. With an inactive scale of 0.8,
  // an offset of 450 gives 0.9; clamping keeps slides further away at 0.8.
  const lookOf = (index: number) => {
    const inputRange = [index - 1, index, index + 1].map((slide) => slide * itemWidth);
    const follow = (inactive: number) =>
      offset.interpolate({ inputRange, outputRange: [inactive, 1, inactive], extrapolate: 'clamp' });
    return { opacity: follow(inactiveSlideOpacity), transform: [{ scale: follow(inactiveSlideScale) }] };
  };
  // Shared with the empty case, so the place keeps its size until slides come. The scroller mounts
  // only then, which is why `startIndex` still applies.
  const boxStyle = [{ width: sliderWidth, height: itemHeight }, props.containerCustomStyle];
  return (
    <View style={props.style}>
      {data.length === 0 ? (
        <View style={boxStyle} />
      ) : (
        <SnapScroll
          ref={scroller}
          horizontal
          interval={itemWidth}
          count={data.length}
          startIndex={startIndex}
          style={boxStyle}
          position={changesSlides ? offset : undefined}
          onScroll={onRest && handleScroll}
        >
          <View style={[styles.slides, { paddingLeft: before, paddingRight: space - before }]}>
            {data.map((item, index) => (
              <Animated.View
                key={index}
                style={[{ width: itemWidth, height: itemHeight }, changesSlides && lookOf(index)]}
              >
                {renderItem({ item, index })}
              </Animated.View>
            ))}
          </View>
        </SnapScroll>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  slides: { flexDirection: 'row', flexShrink: 0 },
});
