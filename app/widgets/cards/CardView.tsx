/*
 * Chooses the component for a card by its type and passes all props through untouched. It is
 * memoised with a shallow comparison, so a changed card must arrive as a new object to be redrawn.
 */
import { type ComponentType, memo } from 'react';
import type { CardViewProps } from './CardRecord';
import { BannerCard } from './styles/BannerCard';
import { BookCoversCard } from './styles/BookCoversCard';
import { CategoryTilesCard } from './styles/CategoryTilesCard';
import { CourseCard } from './styles/CourseCard';
import { FeatureCard } from './styles/FeatureCard';
import { IconRowCard } from './styles/IconRowCard';
import { PictureGridCard } from './styles/PictureGridCard';
import { SeriesCard } from './styles/SeriesCard';
import { SinglePictureCard } from './styles/SinglePictureCard';
import { SquareStripCard } from './styles/SquareStripCard';
import { TodayLessonsCard } from './styles/TodayLessonsCard';

/**
 * A new type of card needs an entry here. The map is built once, which keeps each component's
 * identity stable between renders.
 */
const STYLES = new Map<string | undefined, ComponentType<CardViewProps>>([
  ['cardStyle_1', BannerCard],
  ['cardStyle_2', IconRowCard],
  ['cardStyle_3', SinglePictureCard],
  ['cardStyle_5', PictureGridCard],
  ['cardStyle_6', FeatureCard],
  ['cardStyle_14', SeriesCard],
  ['cardStyle_17', BookCoversCard],
  ['cardStyle_18', TodayLessonsCard],
  ['cardStyle_20', CourseCard],
  ['cardStyle_21', CategoryTilesCard],
  ['cardStyle_22', SquareStripCard],
]);

/** One card of a home page that the server lays out. It only draws and reports taps: the screen jumps and tracks. */
export const CardView = memo(function CardView(props: CardViewProps) {
  // A missing or unlisted type finds nothing, and the card is left out instead of failing:
  // "cardStyle_4", for example, draws null.
  const Style = STYLES.get(props.card.type);
  return Style ? <Style {...props} /> : null;
});
