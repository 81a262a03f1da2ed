/*
 * Shows one day as a band with its remark and date, above a panel with at most three of its books
 * and a button for the whole day. Pressing a book passes that book on, while the button passes
 * nothing, so the owner has to bind the day to onPressMore itself.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWrapView } from '@/widgets/books/BookWrapView';
import { CARD_WIDTH } from '../../../reading/ReadingCard';
import { SeeAllButton } from '../../../widgets/SeeAllButton';
import type { DayRecord } from './BookStudyMonthDetailView';

interface DayCellProps {
  day: DayRecord;
  onPressBook: (book: BookRecord) => void;
  onPressMore: () => void;
}

/**
 * The button appears whatever the number of books, so a day with three or fewer keeps its way to
 * the full list.
 */
const SHOWN_BOOKS = 3;

/** A day with the first of its books. */
export function BookStudyMonthDayCell({ day, onPressBook, onPressMore }: DayCellProps) {
  // A displayDate that comes with the day wins; otherwise the date is formatted, as in 03月09日. The
  // default reads date, which therefore has to stand before it in this pattern.
  const { date, books = [], readDntRemark, displayDate = dayjs(date).format('MM月DD日') } = day;
  // A day without books takes no room at all, not even the cell's top margin.
  if (books.length === 0) return null;
  return (
    <View style={styles.cell}>
      <View style={styles.band}>
        <ImageView source={G_IMAGE('book_month.png')} style={StyleSheet.absoluteFill} />
        <Text numberOfLines={1} style={styles.remark}>
          {readDntRemark}
        </Text>
        <Text noFit style={styles.date}>
          {displayDate}
        </Text>
      </View>
      <View style={styles.panel}>
        <BookWrapView containerWidth={CARD_WIDTH} initialData={books.slice(0, SHOWN_BOOKS)} onPress={onPressBook} />
        <SeeAllButton text="查看全部" label={`查看${displayDate ?? '当天'}的全部绘本`} onPress={onPressMore} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { width: CARD_WIDTH, marginTop: 15, alignSelf: 'center' },
  band: {
    height: G_PD_WIDTH(57),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 15,
  },
  remark: { flex: 1, fontSize: 14, lineHeight: 20, color: '#596C80' },
  date: { fontSize: 14, lineHeight: 20, color: '#98A5B3' },
  panel: {
    paddingBottom: 18,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#FFF',
  },
});
