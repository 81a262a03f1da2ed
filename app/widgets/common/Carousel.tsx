import { type ReactElement, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SnapScroll } from './SnapScroll';

export interface CarouselProps<Item> {
  data: readonly Item[];
  renderItem: (slide: { item: Item; index: number }) => ReactElement;
  sliderWidth: number;
  itemWidth: number;
  itemHeight?: number;
  activeSlideAlignment?: 'start' | 'center' | 'end';
  inactiveSlideScale?: number;
  inactiveSlideOpacity?: number;
  containerCustomStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

const SPACE_BEFORE = { start: 0, center: 0.5, end: 1 };

/** Slides side by side that come to rest one by one. */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { data, renderItem, sliderWidth, itemWidth, itemHeight, activeSlideAlignment = 'center' } = props;
  const { inactiveSlideScale = 1, inactiveSlideOpacity = 1 } = props;
  const [offset] = useState(() => new Animated.Value(0));
  const changesSlides = inactiveSlideScale !== 1 || inactiveSlideOpacity !== 1;
  const space = sliderWidth - itemWidth;
  const before = space * SPACE_BEFORE[activeSlideAlignment];

  const lookOf = (index: number) => {
    const inputRange = [index - 1, index, index + 1].map((slide) => slide * itemWidth);
    const follow = (inactive: number) =>
      offset.interpolate({ inputRange, outputRange: [inactive, 1, inactive], extrapolate: 'clamp' });
    return { opacity: follow(inactiveSlideOpacity), transform: [{ scale: follow(inactiveSlideScale) }] };
  };
  return (
    <View style={props.style}>
      <SnapScroll
        horizontal
        interval={itemWidth}
        count={data.length}
        style={[{ width: sliderWidth, height: itemHeight }, props.containerCustomStyle]}
        onScroll={changesSlides ? (position) => offset.setValue(position) : undefined}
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
    </View>
  );
}

const styles = StyleSheet.create({
  slides: { flexDirection: 'row', flexShrink: 0 },
});
