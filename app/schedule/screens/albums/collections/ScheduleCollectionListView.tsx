import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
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
            <Card>
              <Row
                title={name}
                lines={`专辑数量：${albumsCnt}`}
                left={<ImageView needPlaceholder source={G_URI_IMAGE(coverUrl)} style={styles.cover} />}
                onPress={() => this.emit('onPressItem', uid)}
              />
            </Card>
          )}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({ cover: { width: 56, height: 56, borderRadius: ViewProps.CORNER_SMALL } });
