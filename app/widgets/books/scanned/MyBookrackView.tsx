/*
 * Lists rack books in one column and hands the like, more and press handlers on to each row
 * unchanged.
 */
import { PListView } from '../../lists/PListView';
import type { RackBook } from './BookEntity';
import { BookrackRowCell, type BookrackRowHandlers } from './BookrackRowCell';

interface MyBookrackProps extends BookrackRowHandlers {
  books: RackBook[];
  /**
   * Its presence alone tells the list that more data exists, so leave it out once the last page is
   * loaded.
   */
  onLoadMore?: () => void;
}

/** The family's books, one below the other. */
export const MyBookrackView = ({ books, onLoadMore, ...handlers }: MyBookrackProps) => (
  <PListView
    hideBottomView
    data={books}
    hasMoreData={onLoadMore !== undefined}
    onLoadMore={onLoadMore}
    renderItem={({ item }) => <BookrackRowCell book={item} {...handlers} />}
  />
);
