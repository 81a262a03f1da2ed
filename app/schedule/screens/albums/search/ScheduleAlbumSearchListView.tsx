import type { ReactNode } from 'react';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { AlbumSearchPage } from '@/domain/albums/AlbumSearchPage';
import { BasePageView } from '@/framework';
import { NOTHING_SEARCHED } from '@/widgets/flows/KeywordSearch';
import type { PagedRows } from '@/widgets/lists/PagedList';

interface AlbumSearchEvents {
  onSubmitEditing: [keyword: string];
  onLoadMore: [];
  onReloadPress: [];
  onPressItem: [album: Album];
  onPressBack: [];
}

export class ScheduleAlbumSearchListView extends BasePageView<object, AlbumSearchEvents, { paged: PagedRows<Album> }> {
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_SEARCHED as PagedRows<Album> };

  reloadData(paged: PagedRows<Album>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    return (
      <AlbumSearchPage
        placeholder="搜索课程"
        onSearch={(keyword) => this.emit('onSubmitEditing', keyword)}
        onClose={() => this.emit('onPressBack')}
        paged={this.state.paged}
        onLoadMore={() => this.emit('onLoadMore')}
        onPressReload={() => this.emit('onReloadPress')}
        renderItem={({ item }) => (
          <AlbumItem album={item} showBottom={false} onPress={(album) => this.emit('onPressItem', album)} />
        )}
      />
    );
  }
}
