/*
 * Draws the units of a textbook as rows, each with its number of words. Rows, paging and reloading
 * come with the list of the base class; this view adds the press on a unit, which it emits whole.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { TextbookUnit } from '../../../records/TextbookEntity';

interface ETUnitListEvents {
  onPressItem: [unit: TextbookUnit];
}

export class ETUnitListView extends ListPageView<TextbookUnit, { title: string }, ETUnitListEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);

  /**
   * A unit with a wordCnt of 20 reads "共20个词汇" beside its title.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={{ backgroundColor: ViewProps.BG_COLOR_2 }}>
        <PListView<TextbookUnit>
          hideBottomView
          {...this.list}
          renderItem={({ item }) => (
            <Row title={item.title} value={`共${item.wordCnt}个词汇`} onPress={() => this.emit('onPressItem', item)} />
          )}
        />
      </Page>
    );
  }
}
