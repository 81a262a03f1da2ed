/*
 * Draws one row in the list of new books, with the cover at the left and title, author and
 * publisher beside it. The whole row is a single button, labelled with the title, and gives its
 * book back to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { BookImage } from '@/widgets/books/BookImage';
import type { BookDetailRecord, BookRecord } from '@/widgets/books/BookRecord';

interface BookLatestCellProps {
  book: BookDetailRecord;
  /**
   * The handler is promised only a BookRecord, although the row itself needs the fuller detail
   * record.
   */
  onPress: (book: BookRecord) => void;
}

/** A new book with those who made it. */
export const BookLatestCell = ({ book, onPress }: BookLatestCellProps) => (
  <Button accessibilityLabel={book.title} style={styles.row} onPress={() => onPress(book)}>
    <BookImage
      img={G_URI_IMAGE(book.coverUrl)}
      mask={book.mask}
      imageWidth={G_PD_WIDTH(100)}
      imageHeight={G_PD_WIDTH(134)}
    />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={ViewProps.TEXT_HEADING}>
        {book.title}
      </Text>
      <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
        {book.author}
      </Text>
      <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
        {book.publisher}
      </Text>
    </View>
  </Button>
);

/**
 * The texts take the width the cover leaves, so a long title wraps and is cut after two lines
 * instead of widening the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15, paddingVertical: 8, paddingHorizontal: ViewProps.SPACE },
  texts: { flex: 1, gap: 8 },
});
