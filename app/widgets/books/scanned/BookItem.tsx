import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../../basic/Button';
import { CoverSquare, type FoundBook } from './CoverSquare';

interface BookItemProps<Book extends FoundBook> {
  book: Book;
  /** The place in a grid of three columns. */
  index?: number;
  onPress?: (book: Book) => void;
}

const SIDE = Math.floor((G_WIN_WIDTH - 40) / 3);
const COLUMN = Math.floor(G_WIN_WIDTH / 3);

/** The covers stand apart as far as from the edges, which the columns alone wouldn't give. */
function placeInColumn(index: number) {
  const marginLeft = 10 - (index % 3) * (10 / 3);
  return { marginLeft, marginRight: COLUMN - SIDE - marginLeft };
}

export const CELL_HEIGHT = SIDE + 44;

/** One book of a grid. */
export const BookItem = <Book extends FoundBook>({ book, index = 0, onPress }: BookItemProps<Book>) => (
  <Button
    accessibilityLabel={book.title}
    style={[styles.cell, placeInColumn(index)]}
    onPress={onPress && (() => onPress(book))}
  >
    <CoverSquare book={book} side={SIDE} />
    <Text numberOfLines={1} style={styles.title}>
      {book.title ?? ''}
    </Text>
  </Button>
);

const styles = StyleSheet.create({
  cell: { width: SIDE, height: CELL_HEIGHT, paddingTop: 10 },
  title: { ...ViewProps.TEXT_BODY, marginTop: 4 },
});
