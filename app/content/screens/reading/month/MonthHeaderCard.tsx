/*
 * Builds the top card of the month report: the child's picture inside a level badge, then the
 * name, the age, a row of figures and an optional remark. The child's data comes from the entity
 * and the rest from the report, whose parts may be missing. The figures pass through readingTiles,
 * which turns them into the tiles shown. The card's layout event goes straight to the owner, and
 * no state is kept here.
 */
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { Text, Utils } from '@/framework';
import { shorten } from '@/framework/utils/texts';
import { ImageView } from '@/widgets/basic/ImageView';
import { BabyPicture } from '../../../reading/BabyPicture';
import { BookStatisticCell } from '../../../reading/BookStatisticCell';
import { readingTiles } from '../../../reading/figures';
import { HeadBooks } from '../../../reading/HeadBooks';
import { CARD_WIDTH, ReadingCard } from '../../../reading/ReadingCard';
import type { MonthReport } from './MonthReport';

interface MonthHeaderProps {
  baby: BabyEntity;
  /**
   * The age is worked out for this day and not for today, so an old report shows how old the child
   * was then.
   */
  firstDay: Date;
  report: MonthReport;
  onLayout: (event: LayoutChangeEvent) => void;
}

const LONGEST_NAME = 6;

/** Whose month it was, and its figures. */
export function MonthHeaderCard({ baby, firstDay, report, onLayout }: MonthHeaderProps) {
  // The empty default lets the next line read the figures when the report has no statistic; they
  // are then undefined and go to readingTiles as such. An empty levelRemark counts as none and
  // leaves no gap.
  const { levelIcon, levelRemark, statistic = {} } = report;
  const { totalBookCnt, totalBookDuration, totalBookBout } = statistic;
  // Without a birthday the age line stays in place but empty.
  const birthday = baby.getBirthday();
  return (
    <ReadingCard style={styles.card} onLayout={onLayout}>
      <HeadBooks />
      <View style={styles.level}>
        <ImageView resizeMode="contain" source={G_URI_IMAGE(levelIcon)} style={StyleSheet.absoluteFill} />
        <BabyPicture baby={baby} size={G_PD_WIDTH(60)} />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {shorten(baby.getName(), LONGEST_NAME)}
      </Text>
      <Text style={styles.age}>{birthday && Utils.formatAge(birthday, firstDay)}</Text>
      <View style={styles.tiles}>
        {readingTiles(totalBookCnt, totalBookDuration, totalBookBout, '(月)').map((tile) => (
          <BookStatisticCell key={tile.subTitle} data={tile} containerWidth={CARD_WIDTH} />
        ))}
      </View>
      {levelRemark ? <Text style={styles.remark}>{levelRemark}</Text> : null}
    </ReadingCard>
  );
}

/**
 * The badge is positioned absolutely and takes no room in the column. Of its 105 units of height
 * 52 stand above the top edge and 53 reach below it, so the top padding of 56 keeps the name clear
 * of it. Change these three numbers together.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingTop: G_PD_WIDTH(56) },
  level: {
    position: 'absolute',
    top: -G_PD_WIDTH(52),
    width: G_PD_WIDTH(128),
    height: G_PD_WIDTH(105),
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: '#26323F' },
  age: { fontSize: 12, lineHeight: 18, color: '#596C80' },
  tiles: { alignSelf: 'stretch', flexDirection: 'row' },
  remark: { marginTop: 6, paddingHorizontal: 15, fontSize: 12, lineHeight: 18, textAlign: 'center', color: '#26323F' },
});
