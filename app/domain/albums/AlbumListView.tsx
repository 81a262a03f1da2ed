import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { type Album, AlbumEntity } from './AlbumEntity';
import { AlbumItem } from './AlbumItem';
import { CoverRow } from './CoverRow';

interface AlbumListEvents {
  onLoadMore: [];
  onReloadPress: [];
  onPressItem: [album: Album, index: number];
}

interface AlbumListArgs {
  title: string;
  /** Stands before how many tracks there are, where that is all that's said of an album. */
  countTitle?: string;
}

/** Albums to choose one from. */
export class AlbumListView extends BasePageView<AlbumListArgs, AlbumListEvents, { paged: PagedRows<Album> }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<Album> };

  reloadData(paged: PagedRows<Album>): void {
    this.setState({ paged });
  }

  private renderAlbum(album: Album, index: number): ReactNode {
    const { countTitle } = this.props.args;
    const choose = (): void => this.emit('onPressItem', album, index);
    if (!countTitle) return <AlbumItem album={album} showBottom={false} onPress={choose} />;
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
        <PListView
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item, index }) => this.renderAlbum(item, index)}
        />
      </Page>
    );
  }
}
