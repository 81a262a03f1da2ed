/*
 * Puts a list into a page, both fed by one `loaded`: the page shows its status and offers to load
 * again, the list shows its rows and the sign of a refresh.
 */
import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';

interface NoteListProps<Row> {
  loaded: Loaded<Row[]>;
  renderItem: (info: { item: Row }) => ReactNode;
  renderEmptyView?: () => ReactNode;
  /**
   * Where this is given, the list drops its own space at the end.
   */
  bottom?: ReactNode;
  onRefresh: () => void;
  onReloadPress: () => void;
}

/** A page with one list, which comes as a whole. */
export const NoteList = <Row,>({ loaded, bottom, onReloadPress, ...list }: NoteListProps<Row>) => (
  <Page
    isFixed
    status={loaded.status}
    bottom={bottom}
    style={{ backgroundColor: ViewProps.BG_COLOR_2 }}
    onReloadPress={onReloadPress}
  >
    <PListView
      hideBottomView
      contentContainerStyle={!bottom && { paddingBottom: ViewProps.SPACE }}
      data={loaded.value}
      refreshing={loaded.status === 'refreshing'}
      {...list}
    />
  </Page>
);
