import type { ReactNode } from 'react';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { PListView } from '@/widgets/lists/PListView';

interface TagAlbumsEvents {
  onPressEdit: [];
  onReloadPress: [];
}

export class AlbumTagListView extends BasePageView<{ name: string }, TagAlbumsEvents, Loaded<Album[]>> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.name, G_IMAGE('icon_group_add.png'));
  override hasIPhoneXBottom = true;
  override state: Loaded<Album[]> = { status: 'loading' };

  reloadData({ value, status }: Loaded<Album[]>): void {
    this.setState({ value, status });
  }

  override renderChildren(): ReactNode {
    const { value: albums = [], status } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <SectionTitle
          title={`全部专辑 (${albums.length})`}
          action={albums.length > 0 ? '编辑' : undefined}
          onPress={() => this.emit('onPressEdit')}
        />
        <PListView
          data={albums}
          style={{ marginTop: 12 }}
          renderItem={({ item }: { item: Album }) => <AlbumItem album={item} showBottom={false} />}
        />
      </Page>
    );
  }
}
