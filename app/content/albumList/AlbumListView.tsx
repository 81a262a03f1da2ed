/*
 * Shows a paged list of albums and reports what the user does with it. It loads nothing itself:
 * scrolling on, reloading and choosing an album go out as events, and the listener hands the new
 * rows to reloadData.
 */
import type { ReactNode } from 'react';
import type { Album } from '@/common/records/AlbumEntity';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { AlbumItem } from '../widgets/AlbumItem';

interface AlbumListEvents {
  onLoadMore: [];
  onReloadPress: [];
  onPressItem: [album: Album];
}

/** Albums to choose one from. */
export class AlbumListView extends BasePageView<{ title: string }, AlbumListEvents, { paged: PagedRows<Album> }> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  /**
   * Gives the list a valid value to draw before the first reloadData.
   */
  override state = { paged: NOTHING_LOADED as PagedRows<Album> };

  /**
   * Replaces the former value and adds nothing to it, so the caller passes all the rows to be
   * shown, not just the newest page.
   */
  reloadData(paged: PagedRows<Album>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item }) => (
            <AlbumItem album={item} showBottom={false} onPress={(album) => this.emit('onPressItem', album)} />
          )}
        />
      </Page>
    );
  }
}
