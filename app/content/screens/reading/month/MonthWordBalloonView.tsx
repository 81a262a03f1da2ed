/*
 * Shows three word counts as balloons whose size tells their rank, not their proportion. The
 * counts are sorted from low to high, and the place of a count in that order picks both the box
 * size and the picture. The balloons themselves keep their fixed order on screen.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

interface WordBalloonProps {
  curMonthStudyCount: number;
  lastMonthStudyCount: number;
  peerStudyCount: number;
}

/** From the smallest to the largest. */
const SIZES = [
  { width: G_PD_WIDTH(53), height: G_PD_WIDTH(78) },
  { width: G_PD_WIDTH(68), height: G_PD_WIDTH(95) },
  { width: G_PD_WIDTH(80), height: G_PD_WIDTH(114) },
];
/**
 * The pictures in these three lists run from small to large like SIZES, because one index reads
 * both.
 */
const yellowBallute = ['book_yellow_ballute_S.png', 'book_yellow_ballute_M.png', 'book_yellow_ballute_L.png'] as const;
const blueBallute = ['book_blue_ballute_S.png', 'book_blue_ballute_M.png', 'book_blue_ballute_L.png'] as const;
const redBallute = ['book_red_ballute_S.png', 'book_red_ballute_M.png', 'book_red_ballute_L.png'] as const;

/** Words as balloons: the more, the larger. */
export function MonthWordBalloonView(props: WordBalloonProps) {
  const balloons = [
    { label: '本月', count: props.curMonthStudyCount, pictures: yellowBallute },
    { label: '上月', count: props.lastMonthStudyCount, pictures: blueBallute },
    { label: '同龄', count: props.peerStudyCount, pictures: redBallute },
  ];
  // The map makes a new array, so sorting it does not reorder the balloons. The comparator is
  // needed because the default sort compares as text and would put 10 before 9.
  const sorted = balloons.map(({ count }) => count).sort((a, b) => a - b);
  return (
    <View style={styles.balloons}>
      {balloons.map(({ label, count, pictures }) => {
        // The first match is taken, so equal counts share the smaller size: 5, 9 and 9 give
        // indexes 0, 1 and 1, and three equal counts are all drawn small. Counts of 1, 2 and 300
        // give 0, 1 and 2, just as 1, 2 and 3 would.
        const size = sorted.indexOf(count);
        return (
          <View key={label} accessible accessibilityLabel={`${label}${count}个`} style={styles.slot}>
            <View style={[styles.balloon, SIZES[size]]}>
              <ImageView source={G_IMAGE(pictures[size]!)} style={StyleSheet.absoluteFill} />
              <Text noFit style={styles.count}>{`${count}个`}</Text>
            </View>
            <Text noFit style={styles.label}>
              {label}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  balloons: { flexDirection: 'row', alignItems: 'flex-end' },
  slot: { width: G_PD_WIDTH(102), alignItems: 'center' },
  balloon: { alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 25 },
  count: { fontSize: 16, fontWeight: '600', color: '#FFF' },
  label: { marginTop: 8, fontSize: 14, lineHeight: 20, color: '#596C80' },
});
