import type { ReactNode } from 'react';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import type { CacheCollection } from '../cachedAlbums';

interface CollectionsEvents {
  onPressItem: [collection: CacheCollection];
  onReloadPress: [];
}

const COVER = { width: 56, height: 56, borderRadius: ViewProps.CORNER_SMALL };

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
      <Page
        isLoading={status === 'loading'}
        isFailed={status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
      >
        {value.map((collection) => (
          <Card key={`${collection.type}${collection.collectionId}`}>
            <Row
              left={
                <ImageView
                  source={collection.type === 'other' ? G_IMAGE('cache_other.png') : { uri: collection.coverUrl }}
                  style={COVER}
                />
              }
              title={collection.name}
              onPress={() => this.emit('onPressItem', collection)}
            />
          </Card>
        ))}
      </Page>
    );
  }
}
