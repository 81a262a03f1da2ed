/*
 * Draws the search: the field for the keyword, the albums found with a tick each, and the button
 * that adds them. Searching replaces the rows but leaves the selection alone, so the button sends
 * ticks from earlier searches too, even those whose albums are no longer on show.
 */
import type { ReactNode } from 'react';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumSearchPage } from '@/domain/albums/AlbumSearchPage';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import { RowSelection } from '@/widgets/flows/RowSelection';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import { CheckableAlbumItem } from '../CheckableAlbumItem';

interface SearchEvents {
  onSubmitEditing: [keyword: string];
  /**
   * May be empty, as the button doesn't check whether anything is ticked.
   */
  onExclusiveAdd: [uids: string[]];
  onPressBack: [];
}

interface SearchState extends ListState<Album> {
  /** Outlives further searches. */
  selected: RowSelection<string>;
}

export class ExclusiveAlbumSearchView extends ListPageView<Album, object, SearchEvents, SearchState> {
  override state: SearchState = { paged: NOTHING_SEARCHED, selected: new RowSelection<string>() };

  override renderChildren(): ReactNode {
    // The button is there only while rows are shown. After a search that finds nothing, earlier
    // ticks are kept but can't be sent until another search finds something.
    const { paged, selected } = this.state;
    return (
      <AlbumSearchPage
        hideBottomView
        placeholder="搜索专辑/搜藏"
        onSearch={(keyword) => this.emit('onSubmitEditing', keyword)}
        onClose={() => this.emit('onPressBack')}
        {...this.list}
        renderEmptyView={() => <Empty text="没有找到专辑" />}
        renderItem={({ item }) => (
          <CheckableAlbumItem
            album={item}
            showBottom={false}
            isSelect={selected.has(String(item.uid))}
            onPress={({ uid }) => this.setState({ selected: selected.toggle(String(uid)) })}
          />
        )}
        bottom={
          paged.rows.length > 0 && (
            <BottomBar>
              <NButton text="添加" onPress={() => this.emit('onExclusiveAdd', selected.ids)} />
            </BottomBar>
          )
        }
      />
    );
  }
}
