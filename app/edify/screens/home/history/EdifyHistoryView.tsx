/*
 * Draws the history as a list of course cells and passes presses and pulls to refresh on as
 * events. The rows come from the list state of the base class; whether the device is a newer one
 * comes with the arguments and changes the detail text and the button.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { buttonOf, type HistoryEntry } from '../../../records/HistoryEntry';
import { EdifyCourseCell } from '../../../widgets/EdifyCourseCell';

interface HistoryEvents {
  onPressHistoryItem: [entry: HistoryEntry];
  onPressReEdify: [entry: HistoryEntry];
  handleOnRefresh: [];
}

export class EdifyHistoryView extends ListPageView<HistoryEntry, { isSupportNewEdify: boolean }, HistoryEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('熏陶历史记录');

  private readonly renderEntry = ({ item }: { item: HistoryEntry }): ReactNode => {
    const { isSupportNewEdify } = this.props.args;
    // Without a button text the cell gets no press handler for it either.
    const button = buttonOf(item, isSupportNewEdify);
    // A newer device shows progress, such as 已完成3/10 for 3 of 10 days, and missing numbers count
    // as 0; an older one shows the entry's `info`.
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
        <PListView {...this.list} onRefresh={() => this.emit('handleOnRefresh')} renderItem={this.renderEntry} />
      </Page>
    );
  }
}
