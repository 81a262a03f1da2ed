/*
 * Draws the collections as cover rows with their album counts, inside a fixed page in which the
 * list itself does the scrolling. Rows and paging come from the base class through `this.list`; a
 * press reports just the collection's uid, which is what the album list needs to load.
 */
import type { ReactNode } from 'react';
import { CoverRow } from '@/domain/albums/CoverRow';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { ScheduleCollectionEntity } from './ScheduleCollectionEntity';

interface CollectionListEvents {
  onPressItem: [uid: number];
}

export class ScheduleCollectionListView extends ListPageView<ScheduleCollectionEntity, object, CollectionListEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('合集列表');

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          {...this.list}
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
