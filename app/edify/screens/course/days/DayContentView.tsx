/*
 * Shows the tracks of a day, either in one card or split into new and repeated ones. The
 * controller supplies tracks and status as state, while title, learning mode and splitting come as
 * args. renderChildren first settles between loading, failure, emptiness and content, then leaves
 * each card to renderTracks. A reload is only emitted, never done here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Loaded, Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { EdifyAlbumScheduleResourceModel } from '../../../records/EdifyAlbumScheduleModel';
import { LEARNING_TYPE } from '../../../records/learning';
import type { DayContentArgs } from './DayContentController';

interface DayContentState {
  /**
   * Undefined until tracks have arrived; an empty array means they were loaded and there are none.
   * The page depends on this difference to choose between loading and the empty picture.
   */
  tracks?: EdifyAlbumScheduleResourceModel[];
  status: Loaded<unknown>['status'];
}

/**
 * The texts take the width left over by the cover and the repeat count, so long names are cut to
 * one line and the count stays visible.
 */
const TrackRow = ({ track }: { track: EdifyAlbumScheduleResourceModel }) => (
  <View style={styles.row}>
    <ImageView needPlaceholder source={G_URI_IMAGE(track.coverUrl)} style={styles.cover} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
        {track.name}
      </Text>
      <View style={styles.details}>
        <Text numberOfLines={1} style={styles.author}>{`作者：${track.announcerName}`}</Text>
        <ImageView source={G_IMAGE('icon_tarck_time.png')} style={styles.clock} />
        <Text noFit style={ViewProps.TEXT_SMALL}>
          {track.getFormatTime()}
        </Text>
      </View>
    </View>
    <Text noFit style={styles.count}>
      {track.repeatNum}
    </Text>
    <Text noFit style={ViewProps.TEXT_SMALL}>
      次重复
    </Text>
  </View>
);

export class DayContentView extends StatePageView<DayContentArgs, { onReloadPress: [] }, DayContentState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override state: DayContentState = { status: 'loading' };

  /**
   * An empty group gives nothing at all, not even its title, so a day without repeated tracks
   * shows a single card. The index is part of the key because a uid alone would clash if the same
   * track came twice in a group.
   */
  private renderTracks(tracks: EdifyAlbumScheduleResourceModel[], title?: string): ReactNode {
    if (tracks.length === 0) return null;
    return (
      <Card isPadded>
        {title && <GroupHeader title={title} />}
        {tracks.map((track, index) => (
          <TrackRow key={`${track.uid} ${index}`} track={track} />
        ))}
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    // Loading and failure are shown only while there are no tracks. With tracks in the state, a
    // later failed status leaves them on the screen.
    const { tracks, status } = this.state;
    const { learningMode, isSplit } = this.props.args;
    // Only this mode names the groups apart, 新学内容 and 复习内容; in others both cards are titled 学习内容.
    // Filtering keeps the order within each group: new, old, new gives a card with the first and
    // third track, then one with the second.
    const isEbbinghaus = learningMode === LEARNING_TYPE.SUPER_EBBINGHAUS;
    return (
      <Page
        isLoading={!tracks && status !== 'failed'}
        isFailed={!tracks && status === 'failed'}
        onReloadPress={() => this.emit('onReloadPress')}
      >
        {tracks?.length === 0 && <Empty />}
        {tracks && !isSplit && this.renderTracks(tracks)}
        {tracks && isSplit && (
          <>
            {this.renderTracks(
              tracks.filter(({ isNew }) => isNew),
              isEbbinghaus ? '新学内容' : '学习内容',
            )}
            {this.renderTracks(
              tracks.filter(({ isNew }) => !isNew),
              isEbbinghaus ? '复习内容' : '学习内容',
            )}
          </>
        )}
      </Page>
    );
  }
}

/**
 * Only the author may shrink within the details, so a long name gives way before the clock and the
 * time do.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 64 },
  cover: { width: 44, height: 44, marginRight: 10, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
  details: { flexDirection: 'row', alignItems: 'center' },
  author: { ...ViewProps.TEXT_SMALL, flexShrink: 1, marginRight: 12 },
  clock: { width: 12, height: 12, marginRight: 4 },
  count: { marginLeft: 10, marginRight: 2, fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
