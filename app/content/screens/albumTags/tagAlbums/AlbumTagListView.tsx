/*
 * Draws the albums of one label below a title that counts them. The albums come from the state of
 * ValuePageView, which the controller fills through reloadData. A press on the title goes back to
 * it as onPressEdit.
 */
import type { ReactNode } from 'react';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { PListView } from '@/widgets/lists/PListView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

interface TagAlbumsEvents {
  onPressEdit: [];
}

export class AlbumTagListView extends ValuePageView<Album[], { name: string }, TagAlbumsEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.name, G_IMAGE('icon_group_add.png'));
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    // Without a value the list counts as empty: the title then ends in (0) and offers no edit
    // action.
    const { value: albums = [] } = this.state;
    return (
      <Page isFixed {...this.loading}>
        <SectionTitle
          title={`全部专辑 (${albums.length})`}
          icon="cm_edit_icon.png"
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
