/*
 * Shows titled groups of books in a section list. Each group's whole array is wrapped as a single
 * list item, so renderItem runs once per section and lays its books out in a wrapping row. With
 * five books under one title, the section has one item holding five cells, not five items.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Empty } from '../../basic/Empty';
import { VLKSectionList } from '../../lists/VLKSectionList';
import { BookItem } from './BookItem';
import type { FoundBook } from './CoverSquare';

interface RecommendBookProps {
  /**
   * A book's index starts again at 0 in each section, and it also serves as the key when the book
   * has no uid.
   */
  sections: { title: string; books: FoundBook[] }[];
  renderHeader?: () => ReactNode;
}

/** Books under titles, three side by side. */
export const RecommendBookView = ({ sections, renderHeader }: RecommendBookProps) => (
  <VLKSectionList
    isShowEmptyComponent
    sections={sections.map(({ title, books }) => ({ title, data: [books] }))}
    ListHeaderComponent={<>{renderHeader?.()}</>}
    renderEmptyComponent={() => <Empty text="还没有阅读绘本呢" />}
    renderSectionHeader={({ section }) => <Text style={styles.title}>{section.title}</Text>}
    renderItem={({ item }) => (
      <View style={styles.books}>
        {(item as FoundBook[]).map((book, index) => (
          <BookItem key={book.uid ?? index} book={book} index={index} />
        ))}
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  title: {
    ...ViewProps.TEXT_HEADING,
    lineHeight: 40,
    paddingHorizontal: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  books: { flexDirection: 'row', flexWrap: 'wrap' },
});
