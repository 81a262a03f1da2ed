import type { ReactNode } from 'react';
import { CoverRow } from '@/domain/albums/CoverRow';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import type { CacheCollection } from '../cachedAlbums';

interface CollectionsEvents {
  onPressItem: [collection: CacheCollection];
  onReloadPress: [];
}

export class CacheOfficalAlbumView extends BasePageView<object, CollectionsEvents, Loaded<CacheCollection[]>> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('官方专辑');
  override hasIPhoneXBottom = true;
  override state: Loaded<CacheCollection[]> = { status: 'loading' };

  reloadData({ value, status }: Loaded<CacheCollection[]>): void {
    this.setState({ value, status });
  }

  override renderChildren(): ReactNode {
    const { value = [], status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {value.map((collection) => (
          <CoverRow
            key={`${collection.type}${collection.collectionId}`}
            cover={collection.type === 'other' ? G_IMAGE('cache_other.png') : G_URI_IMAGE(collection.coverUrl)}
            title={collection.name}
            onPress={() => this.emit('onPressItem', collection)}
          />
        ))}
      </Page>
    );
  }
}
