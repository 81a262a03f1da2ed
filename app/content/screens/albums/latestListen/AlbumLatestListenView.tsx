import type { ReactNode } from 'react';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';

interface LatestListenEvents {
  onPressItem: [album: Album];
  onReloadPress: [];
}

export class AlbumLatestListenView extends BasePageView<{ title: string }, LatestListenEvents, Loaded<Album[]>> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(this.props.args.title), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  override state: Loaded<Album[]> = { status: 'loading' };

  reloadData({ value, status }: Loaded<Album[]>): void {
    this.setState({ value, status });
  }

  override renderChildren(): ReactNode {
    const { value = [], status } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <PListView
          data={value}
          renderItem={({ item }: { item: Album }) => (
            <AlbumItem album={item} showBottom={false} hasArrow onPress={(album) => this.emit('onPressItem', album)} />
          )}
        />
      </Page>
    );
  }
}
