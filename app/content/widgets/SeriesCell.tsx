/*
 * Draws a series as a cover with its name below, sized so that two cells fill the window's width.
 * A press hands the series back to the caller.
 */
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

export interface SeriesRecord {
  uid: Id;
  name?: string;
  coverUrl?: string;
  /**
   * Preferred to coverUrl for the picture; an empty text counts as missing too.
   */
  cardUrl?: string;
}

interface SeriesCellProps<Series extends SeriesRecord> {
  series: Series;
  onPress: (series: Series) => void;
}

/** One of two series side by side. */
export const SeriesCell = <Series extends SeriesRecord>({ series, onPress }: SeriesCellProps<Series>) => (
  <Button accessibilityLabel={series.name} style={styles.cell} onPress={() => onPress(series)}>
    <ImageView
      needPlaceholder
      resizeMode="cover"
      source={G_URI_IMAGE(series.cardUrl || series.coverUrl)}
      style={styles.cover}
    />
    <Text numberOfLines={2} style={styles.name}>
      {series.name}
    </Text>
  </Button>
);

/**
 * Three spaces are left, between and right of two cells. With a window of 375 and a space of 15, a
 * cell is 165 wide and its cover 92 high. Worked out once on loading, so a later change of the
 * window isn't followed.
 */
const WIDTH = Math.floor((G_WIN_WIDTH - 3 * ViewProps.SPACE) / 2);

const styles = StyleSheet.create({
  cell: { width: WIDTH, marginLeft: ViewProps.SPACE, marginTop: ViewProps.SPACE },
  cover: { width: WIDTH, height: Math.floor(WIDTH * 0.56), borderRadius: ViewProps.CORNER, overflow: 'hidden' },
  name: { ...ViewProps.TEXT_BODY, marginTop: 6, fontWeight: 'bold' },
});
