/*
 * Scatters up to ten words over a panel by giving each the next entry of a fixed table of places.
 * Earlier words get the larger type, so the order of the list decides their prominence. Words past
 * the end of the table are not shown.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';

/** Where the words stand, how large and in which colour. */
const PLACES: [top: number, left: number, fontSize: number, color: string][] = [
  [76, 100, 25, '#FF7040'],
  [38, 140, 25, '#FF7040'],
  [115, 138, 22, '#FFB604'],
  [20, 52, 22, '#FFB604'],
  [97, 37, 20, '#74D95F'],
  [134, 223, 20, '#74D95F'],
  [57, 24, 20, '#74D95F'],
  [148, 32, 15, '#59C1FF'],
  [166, 216, 15, '#59C1FF'],
  [6, 227, 15, '#59C1FF'],
];

/**
 * The table of places is drawn for a width of 315. A narrower panel shrinks positions and type
 * alike, while a wider one leaves them at their own size.
 */
const CLOUD_WIDTH = G_PD_WIDTH(315);
/** On a narrow phone they move together. */
const SCALE = Math.min(1, CLOUD_WIDTH / 315);

/** The words that the child has learned most. */
export const MonthWordCloudView = ({ words }: { words: readonly { word: string }[] }) => (
  <View style={styles.cloud}>
    {words.slice(0, PLACES.length).map(({ word }, index) => {
      const [top, left, fontSize, color] = PLACES[index]!;
      // Space from the word's left edge to the panel's right edge. At full scale a left of 227
      // leaves 88, which caps both widths so the word is not cut by the panel; a left of 24 leaves
      // 291, and the limits stay 100 and 120.
      const room = CLOUD_WIDTH - left * SCALE;
      const place = {
        top: top * SCALE,
        left: left * SCALE,
        minWidth: Math.min(100, room),
        maxWidth: Math.min(120, room),
      };
      return (
        <Text key={index} noFit numberOfLines={1} style={[styles.word, place, { fontSize: fontSize * SCALE, color }]}>
          {word}
        </Text>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  cloud: {
    alignSelf: 'center',
    width: CLOUD_WIDTH,
    height: G_PD_WIDTH(190),
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#FFF8E6',
  },
  word: { position: 'absolute', textAlign: 'center' },
});
