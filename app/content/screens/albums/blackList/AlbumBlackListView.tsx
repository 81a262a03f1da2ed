/*
 * Draws the blacklisted albums, each with a button that emits onPressRemove for its album. Rows
 * and status come from the paged state of ListPageView, and a notice above the list explains what
 * the black list does. Removing itself is left to the controller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { ViewProps } from '@/framework';
import { NButton } from '@/widgets/basic/NButton';
import { Notice } from '@/widgets/basic/Notice';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';

interface BlackListEvents {
  onPressRemove: [album: Album];
}

const ABOUT_EMPTY = '家长可以在专辑详情页点击右上角“更多”，将专辑加入黑名单，加入后设备端将无法播放该专辑下的音频资源';
const ABOUT_ALBUMS = '受管控的专辑资源在设备端将无法播放';

export class AlbumBlackListView extends ListPageView<Album, object, BlackListEvents> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('专辑黑名单'), style: { borderBottomWidth: 0 } };

  /**
   * Kept as a field, so the list gets the same function on each drawing.
   */
  private readonly renderAlbum = ({ item }: { item: Album }): ReactNode => (
    <View style={styles.row}>
      <AlbumItem album={item} showBottom={false} style={styles.album} />
      <NButton isBordered isSmall text="移除" onPress={() => this.emit('onPressRemove', item)} />
    </View>
  );

  override renderChildren(): ReactNode {
    const { paged } = this.state;
    // No rows while loading or after a failure doesn't mean an empty black list, so the notice
    // waits. Otherwise the hint on how to add albums would show too early.
    const isKnown = paged.status !== 'loading' && paged.status !== 'failed';
    return (
      <Page isFixed>
        {isKnown && <Notice text={paged.rows.length === 0 ? ABOUT_EMPTY : ABOUT_ALBUMS} />}
        <PListView {...this.list} style={styles.list} renderItem={this.renderAlbum} />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  list: { marginTop: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: ViewProps.SPACE,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  album: { flex: 1 },
});
