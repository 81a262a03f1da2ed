/*
 * Draws one month of the totals list as a card with its title, a few books and a way to all of
 * them. It holds no state: the record decides what is drawn, and presses go to the callbacks of
 * the list.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { BookWrapView } from '@/widgets/books/BookWrapView';
import { showMonth } from '../../../reading/figures';
import { CARD_WIDTH, ReadingCard } from '../../../reading/ReadingCard';
import { SeeAllButton } from '../../../widgets/SeeAllButton';
import type { MonthRecord } from './BookStudyStatisticView';

interface MonthCardProps {
  record: MonthRecord;
  onPressReport: () => void;
  onPressMore: () => void;
  onPressBook: (book: BookRecord) => void;
}

/**
 * Further books of the month are reached by the button below.
 */
const SHOWN_BOOKS = 3;

/** The books of a month. */
export const MonthCard = ({ record, onPressReport, onPressMore, onPressBook }: MonthCardProps) => {
  // The defaults step in only for undefined. With month 202611 and no displayMonth, showMonth gets
  // 20261101.
  const { month, displayMonth = showMonth(`${month}01`), hasReport, books = [] } = record;
  // The button to all books stays even in a month without any, and its label names the month to
  // tell the cards apart.
  return (
    <ReadingCard style={styles.card}>
      <SectionTitle title={displayMonth} action={hasReport ? '查看月度报告' : undefined} onPress={onPressReport} />
      {books.length > 0 ? (
        <BookWrapView containerWidth={CARD_WIDTH} initialData={books.slice(0, SHOWN_BOOKS)} onPress={onPressBook} />
      ) : (
        <View style={styles.empty}>
          <Text style={ViewProps.TEXT_NOTE}>这个月还没有读书</Text>
        </View>
      )}
      <SeeAllButton text="查看更多" label={`查看${displayMonth}的更多绘本`} onPress={onPressMore} />
    </ReadingCard>
  );
};

const styles = StyleSheet.create({
  card: { alignSelf: 'center' },
  empty: { height: 80, alignItems: 'center', justifyContent: 'center' },
});
