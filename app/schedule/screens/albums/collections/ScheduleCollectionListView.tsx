import type { ReactNode } from 'react';
import { CoverRow } from '@/domain/albums/CoverRow';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import type { ScheduleCollectionEntity } from './ScheduleCollectionEntity';

interface CollectionListEvents {
  onLoadMore: [];
  onReloadPress: [];
  onPressItem: [uid: number];
}

export class ScheduleCollectionListView extends BasePageView<
  object,
  CollectionListEvents,
  { paged: PagedRows<ScheduleCollectionEntity> }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('合集列表');
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<ScheduleCollectionEntity> };

  reloadData(paged: PagedRows<ScheduleCollectionEntity>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item: { uid, name, coverUrl, albumsCnt } }) => (
            <CoverRow
              title={name}
              cover={G_URI_IMAGE(coverUrl)}
              lines={`专辑数量：${albumsCnt}`}
              onPress={() => this.emit('onPressItem', uid)}
            />
          )}
        />
      </Page>
    );
  }
}
