import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import type { TextbookUnit } from '../../../records/TextbookEntity';

interface ETUnitListEvents {
  onLoadMore: [];
  onReloadPress: [];
  onPressItem: [unit: TextbookUnit];
}

export class ETUnitListView extends BasePageView<
  { title: string },
  ETUnitListEvents,
  { paged: PagedRows<TextbookUnit> }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<TextbookUnit> };

  reloadData(paged: PagedRows<TextbookUnit>): void {
    this.setState({ paged });
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={{ backgroundColor: ViewProps.BG_COLOR_2 }}>
        <PListView<TextbookUnit>
          hideBottomView
          paged={this.state.paged}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={({ item }) => (
            <Row title={item.title} value={`共${item.wordCnt}个词汇`} onPress={() => this.emit('onPressItem', item)} />
          )}
        />
      </Page>
    );
  }
}
