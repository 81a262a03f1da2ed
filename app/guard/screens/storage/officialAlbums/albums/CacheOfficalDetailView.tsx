/*
 * Lists albums with their covers and how much of each the device has stored, with a delete button
 * beside the stored ones. Albums and stored state arrive separately through `reloadData` and are
 * joined by album id when a row is drawn, so either can come first. Being offline replaces the
 * whole page, even when albums have already loaded.
 */
import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import { isSameId } from '@/framework/records/Id';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { DeviceOffline } from '../../../../widgets/DeviceOffline';
import { type CacheAlbum, type CachedAlbums, describeCache } from '../cachedAlbums';

interface AlbumsEvents {
  onPressItem: [album: CacheAlbum];
  onDelete: [album: CacheAlbum];
  onReloadPress: [];
}

interface AlbumsState {
  /** Nothing while the device is asked first. */
  albums?: Loaded<CacheAlbum[]>;
  /**
   * Until this is known, rows have no text about storage and no delete button.
   */
  cached?: CachedAlbums;
  isOffline: boolean;
}

const COVER = { width: 56, height: 56, borderRadius: ViewProps.CORNER_SMALL };
const DELETE_TEXT = { color: ViewProps.COLOR_WARNING };
const DELETE_BUTTON = { borderColor: ViewProps.COLOR_WARNING };

export class CacheOfficalDetailView extends StatePageView<object, AlbumsEvents, AlbumsState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('官方专辑');
  override hasIPhoneXBottom = true;
  override state: AlbumsState = { isOffline: false };

  private readonly renderAlbum = ({ item: album }: { item: CacheAlbum }): ReactNode => {
    const { cached } = this.state;
    // Looks in `list` and not in `newList`, which is empty from older devices, so deleting is
    // offered there too. `isSameId` compares ids that come from two sources, the device and the
    // server.
    const isCached = cached?.list.some((id) => isSameId(id, album.uid));
    return (
      <Card>
        <Row
          left={<ImageView source={{ uri: album.coverUrl }} style={COVER} />}
          title={album.name}
          lines={describeCache(cached, album.uid)}
          right={
            isCached && (
              <NButton
                isBordered
                isSmall
                text="删除"
                style={DELETE_BUTTON}
                textStyle={DELETE_TEXT}
                onPress={() => this.emit('onDelete', album)}
              />
            )
          }
          onPress={() => this.emit('onPressItem', album)}
        />
      </Card>
    );
  };

  override renderChildren(): ReactNode {
    const { albums, cached, isOffline } = this.state;
    // Before the first load there is no `albums`, so both are undefined and the page gets neither
    // a status nor a list.
    const { value, status } = albums ?? {};
    if (isOffline) {
      return (
        <Page>
          <DeviceOffline />
        </Page>
      );
    }
    // Rows read `cached` from the state and not from their item. Passing it as `extraData` lets
    // the list redraw them when only the stored state has changed and `data` is the same array.
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {value && (
          <PListView
            hideBottomView
            data={value}
            extraData={cached}
            renderItem={this.renderAlbum}
            renderEmptyView={() => <Empty />}
          />
        )}
      </Page>
    );
  }
}
