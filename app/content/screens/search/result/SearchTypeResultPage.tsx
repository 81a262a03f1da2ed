/*
 * Lists the results of one kind in rows of fixed height, under a header with their total. The rows
 * and the total come from the tab's list properties, which go on to LargeListView unchanged;
 * presses go back to the caller.
 */
import { LargeListView } from '@/widgets/lists/LargeListView';
import type { TabListProps } from '@/widgets/tabs/PagedTabView';
import { type SearchEntity, SearchStyle } from '../../../records/SearchEntity';
import { NOTHING_FOUND } from './nothingFound';
import { SearchResultCell } from './SearchResultCell';
import { SearchTotal } from './SearchTotal';

interface SearchTypeResultPageProps extends TabListProps<SearchEntity> {
  onPressItem: (result: SearchEntity) => void;
  onPressItemMore: (index: number, code: string) => void;
}

/**
 * The list is told these heights: 120 for the group kind and 90 for any other. A cell that changes
 * its height needs the change here too.
 */
const ROW_HEIGHT = 90;
const COURSE_HEIGHT = 120;

/** All results of one kind. */
export function SearchTypeResultPage({ onPressItem, onPressItemMore, ...list }: SearchTypeResultPageProps) {
  const { moduleCode: code } = list;
  return (
    <LargeListView
      {...list}
      emptyText={NOTHING_FOUND}
      heightForIndexPath={() => (code === SearchStyle.STYLE_GROUP ? COURSE_HEIGHT : ROW_HEIGHT)}
      renderHeader={() => <SearchTotal total={list.paged.total} />}
      renderIndexPath={({ rowData, row }) => (
        <SearchResultCell
          cardStyle={code}
          data={rowData}
          onPressItem={onPressItem}
          onPressMore={() => onPressItemMore(row, code)}
        />
      )}
    />
  );
}
