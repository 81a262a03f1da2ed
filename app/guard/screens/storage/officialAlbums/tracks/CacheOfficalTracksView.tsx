/*
 * Draws the album's tracks under a header that counts the stored ones, with a label on each row
 * taken from the ids that the device has sent. The album and the states arrive separately, so the
 * list can stand before the device has answered. Of the rows, only those of failed tracks can be
 * pressed.
 */
import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import { Entity } from '@/framework/records/Entity';
import { type Id, isSameId } from '@/framework/records/Id';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { DownloadRow } from '../../DownloadRow';
import type { AlbumTracks, CacheTrack } from './CacheOfficalTracksController';

/** What the device tells of its tracks. */
export class TrackStates extends Entity {
  listCacheSuccessId: Id[] = [];
  listCacheErrorId: Id[] = [];
}

interface TracksEvents {
  onPressItem: [track: CacheTrack];
  onReloadPress: [];
}

interface TracksState {
  album: Loaded<AlbumTracks>;
  /** Nothing until the device has told. */
  states?: TrackStates;
}

export class CacheOfficalTracksView extends StatePageView<{ title: string }, TracksEvents, TracksState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title, G_IMAGE('icon_config_refresh.png'));
  override hasIPhoneXBottom = true;
  override state: TracksState = { album: { status: 'loading' } };

  /**
   * An arrow field keeps `this` when the list calls it. It reads the states from the page and not
   * from the item, which is why the list also gets them as `extraData`: its `data` stays the same
   * when only the states change.
   */
  private readonly renderTrack = ({ item: track }: { item: CacheTrack }): ReactNode => {
    const { states } = this.state;
    const isAmong = (ids: Id[] = []): boolean => ids.some((id) => isSameId(id, track.uid));
    const hasFailed = isAmong(states?.listCacheErrorId);
    // Failure comes first, so an id in both lists shows as failed; an id in neither is not cached.
    const state = hasFailed ? '下载失败' : isAmong(states?.listCacheSuccessId) ? '已下载' : '未缓存';
    return (
      <Card>
        <DownloadRow
          name={track.name}
          state={states ? state : ''}
          hasFailed={hasFailed}
          onPress={hasFailed ? () => this.emit('onPressItem', track) : undefined}
        />
      </Card>
    );
  };

  override renderChildren(): ReactNode {
    const { album, states } = this.state;
    const { tracks = [], total = 0 } = album.value ?? {};
    // Counts the ids that the device sent, not the rows. With a total of 5 the header reads -/5 at
    // first and 2/5 once two are told.
    const held = states ? states.listCacheSuccessId.length : '-';
    return (
      <Page isFixed status={album.status} onReloadPress={() => this.emit('onReloadPress')}>
        <PListView
          hideBottomView
          data={tracks}
          extraData={states}
          renderItem={this.renderTrack}
          ListHeaderComponent={<SectionTitle title={`下载任务(${held}/${total})`} />}
          renderEmptyView={() => <Empty text="该专辑没有音频" />}
        />
      </Page>
    );
  }
}
