/*
 * Lays the tiles of a day in a wrapping row on a titled card. CARD_WIDTH goes to each cell, so
 * that the default three columns fit the card exactly. The caller chooses the tiles and their
 * order.
 */
import { memo } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';
import { BookStatisticCell } from './BookStatisticCell';
import type { ReadingTile } from './figures';
import { CARD_WIDTH, ReadingCard } from './ReadingCard';

interface DayOverviewProps {
  /**
   * Titles serve as keys, so no two tiles may share a subTitle.
   */
  data: ReadingTile[];
  /** On posters a small picture stands in the corner. */
  showIconA?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** The figures of a day. */
export const BookStudyDayOverview = memo(function BookStudyDayOverview({
  data,
  showIconA,
  onLayout,
}: DayOverviewProps) {
  // showIconA decides two things at once: with the corner picture, the rings to a card above are
  // left out.
  return (
    <ReadingCard title="今日阅读总览" isHung={!showIconA} onLayout={onLayout}>
      {showIconA && <ImageView source={G_IMAGE('book_share_day_a.png')} style={styles.corner} />}
      <View style={styles.tiles}>
        {data.map((tile) => (
          <BookStatisticCell key={tile.subTitle} data={tile} containerWidth={CARD_WIDTH} />
        ))}
      </View>
    </ReadingCard>
  );
});

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: G_PD_WIDTH(10), left: 6, width: G_PD_WIDTH(39), height: G_PD_WIDTH(53) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
});
