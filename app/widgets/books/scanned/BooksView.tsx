import { Empty } from '../../basic/Empty';
import { PListView } from '../../lists/PListView';
import { BookItem } from './BookItem';
import type { FoundBook } from './CoverSquare';

/** Books in three columns. */
export const BooksView = ({ books }: { books: FoundBook[] }) => (
  <PListView
    hideBottomView
    numColumns={3}
    data={books}
    checkHasLoadData={false}
    renderEmptyView={() => <Empty text="还没有阅读绘本呢" />}
    renderItem={({ item, index }) => <BookItem book={item} index={index} />}
  />
);
