/*
 * Draws one obtained medal as a row of fixed height: on the left the date on which it was
 * finished, between two pieces of a vertical line, on the right a card with its picture and texts.
 * Rows that are stacked without a gap join their pieces into one line. The first row hides its
 * upper piece and the last its lower one, so the line ends at the outer dates.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { formatDateString } from '@/framework/utils/dates';
import { ImageView } from '@/widgets/basic/ImageView';
import type { ObtainedMedal } from '../../../records/ObtainedMedals';

interface MedalRowProps {
  medal: ObtainedMedal;
  /**
   * A list with a single medal sets both flags, and then no piece of the line is seen.
   */
  isFirst: boolean;
  isLast: boolean;
}

/**
 * The wall multiplies this by the number of medals to find room for its share band, so the row has
 * to keep exactly this height whatever its texts are.
 */
export const MEDAL_ROW_HEIGHT = 120;

/** A medal on the line of time. */
export const MedalRow = ({ medal, isFirst, isLast }: MedalRowProps) => (
  <View accessible style={styles.row}>
    <View style={styles.time}>
      <View style={[styles.line, isFirst && styles.hidden]} />
      <Text noFit style={styles.year}>
        {formatDateString(medal.finishedAt, 'yyyy')}
      </Text>
      <Text noFit numberOfLines={1} style={styles.day}>
        {formatDateString(medal.finishedAt, 'mm月dd日')}
      </Text>
      <View style={[styles.line, isLast && styles.hidden]} />
    </View>
    <View style={styles.card}>
      <ImageView source={G_URI_IMAGE(medal.coverUrl)} style={styles.picture} />
      <View style={styles.texts}>
        <Text noFit numberOfLines={1} style={styles.name}>
          {medal.name}
        </Text>
        <Text noFit numberOfLines={1} style={ViewProps.TEXT_SMALL}>
          {medal.info}
        </Text>
      </View>
    </View>
  </View>
);

/**
 * A hidden piece of line is only transparent and keeps its 35 points, so the date stays in the
 * middle. The pieces and the two texts take 35 + 20 + 16 + 35 = 106 of the 120, and the remaining
 * 14 are spread between them, which leaves the pieces touching the row's edges.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: MEDAL_ROW_HEIGHT,
    paddingHorizontal: ViewProps.SPACE,
  },
  time: { width: 50, height: '100%', alignItems: 'center', justifyContent: 'space-between' },
  line: { width: 1, height: 35, backgroundColor: ViewProps.COLOR_RECHARGE_BORDER },
  hidden: { opacity: 0 },
  year: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  day: { fontSize: 11, lineHeight: 16, color: ViewProps.COLOR_SUBTITLE },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 80,
    borderTopLeftRadius: 40,
    borderBottomLeftRadius: 40,
    borderTopRightRadius: ViewProps.CORNER_SMALL,
    borderBottomRightRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  picture: { width: 80, height: 80 },
  texts: { flex: 1, gap: 4, marginLeft: 8, marginRight: 12 },
  name: { fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
