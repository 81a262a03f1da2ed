/*
 * Shows the series of a set in a grid of two columns, with rows and list handlers taken from
 * this.list, and emits a pressed series for BookCollectionDetailsController.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { SeriesCell, type SeriesRecord } from '../../widgets/SeriesCell';

interface CollectionEvents {
  onPressItem: [series: SeriesRecord];
}

export class BookCollectionDetailsView extends ListPageView<SeriesRecord, { title: string }, CollectionEvents> {
  /**
   * Evaluated once, when the view is created; the base constructor has set props by then.
   */
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE(this.props.args.title), style: { borderBottomWidth: 0 } };

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          numColumns={2}
          {...this.list}
          renderItem={({ item }) => <SeriesCell series={item} onPress={(series) => this.emit('onPressItem', series)} />}
        />
      </Page>
    );
  }
}
