/*
 * Draws the album search: keyword field, results and a way back. Typed keywords and pressed albums
 * go out as events, and the results come back through the list state of the base class.
 */
import type { ReactNode } from 'react';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { AlbumSearchPage } from '@/domain/albums/AlbumSearchPage';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { ListPageView } from '@/widgets/pages/ListPageView';

interface AlbumSearchEvents {
  onSubmitEditing: [keyword: string];
  onPressItem: [album: Album];
  onPressBack: [];
}

export class ScheduleAlbumSearchListView extends ListPageView<Album, object, AlbumSearchEvents> {
  /**
   * The page opens without a request, so the state needs a starting value that stands for no
   * search yet.
   */
  override state = { paged: NOTHING_SEARCHED as PagedRows<Album> };

  override renderChildren(): ReactNode {
    return (
      <AlbumSearchPage
        placeholder="搜索课程"
        onSearch={(keyword) => this.emit('onSubmitEditing', keyword)}
        onClose={() => this.emit('onPressBack')}
        {...this.list}
        renderItem={({ item }) => (
          <AlbumItem album={item} showBottom={false} onPress={(album) => this.emit('onPressItem', album)} />
        )}
      />
    );
  }
}
