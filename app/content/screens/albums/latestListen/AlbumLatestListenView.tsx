/*
 * Draws a plain list of albums from the value its controller loads, and reports a pressed album as
 * an event. The inherited loading props go to Page, while the rows come from the state.
 */
import type { ReactNode } from 'react';
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumItem } from '@/domain/albums/AlbumItem';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ValuePageView } from '@/widgets/pages/ValuePageView';

interface LatestListenEvents {
  onPressItem: [album: Album];
}

export class AlbumLatestListenView extends ValuePageView<Album[], { title: string }, LatestListenEvents> {
  /**
   * The title is read from the arguments when the view is created, so changing the arguments later
   * does not change the bar.
   */
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(this.props.args.title), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;

  override renderChildren(): ReactNode {
    // There is no value until the first load has ended, and the list then gets an empty array.
    const { value = [] } = this.state;
    return (
      <Page isFixed {...this.loading}>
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
