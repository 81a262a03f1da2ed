/*
 * Draws a paged list of albums and reports a press as onPressItem, with the album and its index.
 * Whether countTitle is given decides between two kinds of row, and both report presses alike.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { type Album, AlbumEntity } from './AlbumEntity';
import { AlbumItem } from './AlbumItem';
import { CoverRow } from './CoverRow';

interface AlbumListEvents {
  onPressItem: [album: Album, index: number];
}

interface AlbumListArgs {
  title: string;
  /** Stands before how many tracks there are, where that is all that's said of an album. */
  countTitle?: string;
}

/** Albums to choose one from. */
export class AlbumListView extends ListPageView<Album, AlbumListArgs, AlbumListEvents> {
  /**
   * Read once, while the view is constructed: a title that changes later doesn't reach this field.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);

  private renderAlbum(album: Album, index: number): ReactNode {
    const { countTitle } = this.props.args;
    const choose = (): void => this.emit('onPressItem', album, index);
    // An empty countTitle counts as none, so it gives this row too.
    if (!countTitle) return <AlbumItem countsAlways album={album} showBottom={false} onPress={choose} />;
    // With a countTitle of "Tracks: " and a trackCnt of 12 the row says "Tracks: 12"; a missing
    // count is shown as 0.
    const entity = new AlbumEntity(album);
    return (
      <CoverRow
        title={entity.getName()}
        cover={entity.getCover()}
        lines={`${countTitle}${album.trackCnt ?? 0}`}
        onPress={choose}
      />
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView {...this.list} renderItem={({ item, index }) => this.renderAlbum(item, index)} />
      </Page>
    );
  }
}
