/*
 * Shows each collection as a row with its cover and emits the pressed one; loading and failure are
 * left to the page through `this.loading`.
 */
import type { ReactNode } from 'react';
import { CoverRow } from '@/domain/albums/CoverRow';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { ValuePageView } from '@/widgets/pages/ValuePageView';
import type { CacheCollection } from '../cachedAlbums';

interface CollectionsEvents {
  onPressItem: [collection: CacheCollection];
}

export class CacheOfficalAlbumView extends ValuePageView<CacheCollection[], object, CollectionsEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('官方专辑');
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    // Without a value there are simply no rows.
    const { value = [] } = this.state;
    // The key joins type and id because the entry "other" is made without an id of its own. That
    // entry also has no cover address, so it uses a bundled image.
    return (
      <Page {...this.loading}>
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
