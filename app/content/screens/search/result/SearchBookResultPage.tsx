/*
 * Shows the books found as a waterfall with their total above. It only fits the props of a tab's
 * list to those of BookWaterfall; loading, reading on and retrying stay with whoever passes them
 * in.
 */
import { BookWaterfall } from '@/widgets/books/BookWaterfall';
import type { TabListProps } from '@/widgets/tabs/PagedTabView';
import type { SearchEntity } from '../../../records/SearchEntity';
import { NOTHING_FOUND } from './nothingFound';
import { SearchTotal } from './SearchTotal';

interface SearchBookResultPageProps extends TabListProps<SearchEntity> {
  onPressItem: (book: SearchEntity) => void;
}

/** All books that were found. */
export const SearchBookResultPage = ({ onPressItem, ...list }: SearchBookResultPageProps) => (
  <BookWaterfall
    paged={list.paged}
    emptyText={NOTHING_FOUND}
    renderHeader={() => <SearchTotal total={list.paged.total} />}
    onPress={onPressItem}
    onLoadMore={list.onLoadMore}
    onPressReload={list.onPressReload}
  />
);
