/*
 * Draws a series as a square cover on two bordered cards, with its name and info below.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { CoverSquare, type FoundBook } from './CoverSquare';

const SIDE = Math.floor((G_WIN_WIDTH - 40) / 3) - 8;

/** A series: its cover lies on a pile. */
export const BookSerial = ({ series }: { series: FoundBook }) => (
  <View style={styles.cell}>
    <View style={[styles.card, styles.lowest]} />
    <View style={[styles.card, styles.middle]} />
    <CoverSquare book={series} side={SIDE} />
    <Text numberOfLines={1} style={styles.name}>
      {series.name}
    </Text>
    <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
      {series.info}
    </Text>
  </View>
);

/**
 * The cards lie beneath because they are drawn first. Both start at 20 and reach past the cover's
 * side on the right, `middle` by 4 and `lowest` by 8, which is just the width of the cell, while
 * their bottoms end 4 and 8 higher.
 */
const styles = StyleSheet.create({
  cell: { width: SIDE + 8, margin: 10 },
  card: {
    position: 'absolute',
    left: 20,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.COLOR_BG,
  },
  middle: { top: 4, height: SIDE - 8, width: SIDE - 16 },
  lowest: { top: 8, height: SIDE - 16, width: SIDE - 12 },
  name: { ...ViewProps.TEXT_BODY, marginTop: 4 },
});
