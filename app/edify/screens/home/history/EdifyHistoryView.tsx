import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { buttonOf, type HistoryEntry } from '../../../records/HistoryEntry';
import { EdifyCourseCell } from '../../../widgets/EdifyCourseCell';

interface HistoryEvents {
  onPressHistoryItem: [entry: HistoryEntry];
  onPressReEdify: [entry: HistoryEntry];
  onLoadMore: [];
  handleOnRefresh: [];
  onReloadPress: [];
}

export class EdifyHistoryView extends BasePageView<
  { isSupportNewEdify: boolean },
  HistoryEvents,
  { paged: PagedRows<HistoryEntry> }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('熏陶历史记录');
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<HistoryEntry> };

  reloadData(fields: { paged: PagedRows<HistoryEntry> }): void {
    this.setState(fields);
  }

  private readonly renderEntry = ({ item }: { item: HistoryEntry }): ReactNode => {
    const { isSupportNewEdify } = this.props.args;
    const button = buttonOf(item, isSupportNewEdify);
    const { learnDays = 0, totalDays = 0 } = item;
    return (
      <EdifyCourseCell
        image={G_URI_IMAGE(item.coverUrl ?? item.cover)}
        title={item.name}
        detail={isSupportNewEdify ? `已完成${learnDays}/${totalDays}` : item.info}
        btnName={button}
        onPressBtn={button ? () => this.emit('onPressReEdify', item) : undefined}
        onPressCell={() => this.emit('onPressHistoryItem', item)}
        style={{ padding: ViewProps.SPACE, paddingBottom: 0 }}
      />
    );
  };

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={{ backgroundColor: ViewProps.BG_COLOR_2 }}>
        <PListView
          paged={this.state.paged}
          onRefresh={() => this.emit('handleOnRefresh')}
          onLoadMore={() => this.emit('onLoadMore')}
          onPressReload={() => this.emit('onReloadPress')}
          renderItem={this.renderEntry}
        />
      </Page>
    );
  }
}
