import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { SeriesCell, type SeriesRecord } from '../../widgets/SeriesCell';

interface CollectionEvents {
  onLoadMore: [];
  onReloadPress: [];
  onPressItem: [series: SeriesRecord];
}

export class BookCollectionDetailsView extends BasePageView<
  { title: string },
  CollectionEvents,
  { paged: PagedRows<SeriesRecord> }
> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(this.props.args.title), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<SeriesRecord> };

  reloadData(paged: PagedRows<SeriesRecord>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          numColumns={2}
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item }) => <SeriesCell series={item} onPress={(series) => this.emit('onPressItem', series)} />}
        />
      </Page>
    );
  }
}
