import type { ReactElement } from 'react';
import { Carousel } from '../common/Carousel';
import type { CardItem } from './CardRecord';

interface CardCarouselProps {
  items: CardItem[];
  /** Higher than a slide's card, so that its shadow is not cut. */
  height: number;
  /** A slide's card and the gap before it. */
  slideWidth: number;
  renderItem: (item: CardItem) => ReactElement;
}

/** Slides that come to rest at the left edge; the next one looks in from the right. */
export function CardCarousel({ items, height, slideWidth, renderItem }: CardCarouselProps) {
  return (
    <Carousel
      data={items}
      sliderWidth={G_WIN_WIDTH}
      itemWidth={slideWidth}
      itemHeight={height}
      activeSlideAlignment="start"
      inactiveSlideScale={1}
      inactiveSlideOpacity={1}
      renderItem={({ item }) => renderItem(item)}
    />
  );
}
