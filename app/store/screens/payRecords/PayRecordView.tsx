/*
 * Shows the bought items in tabs, each with its own paged list. The state has two sources that are
 * set apart from each other: status tells how the reading of the categories went and steers the
 * whole page, while shown holds the tabs with their records. Presses go out as events.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type Loaded, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import type { PayTrade } from '../../records/PayTrade';
import { PayRecordCell } from './PayRecordCell';

interface PayRecordEvents {
  onTabChange: [from: number, to: number];
  /**
   * From the page as a whole, when the categories could not be read. A single list that failed has
   * an event of its own, onPressReload.
   */
  onReloadPress: [];
  onRecordCellPress: [trade: PayTrade];
}

interface PayRecordState extends TabsState<CodedTab, PayTrade> {
  status: Loaded<unknown>['status'];
}

/** What was bought, by categories of the server's. */
export class PayRecordView extends TabsPageView<object, PayRecordEvents, PayRecordState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('购买记录');
  override state: PayRecordState = { status: 'loading', shown: NO_TABS };

  refreshStatus(status: PayRecordState['status']): void {
    // Only status is replaced; the records already shown stay.
    this.setState({ status });
  }

  refreshRecords(shown: PayRecordState['shown']): void {
    this.setState({ shown });
  }

  private renderRecords(list: TabListProps<PayTrade>): ReactNode {
    return (
      <PListView
        {...list}
        renderItem={({ item }) => <PayRecordCell trade={item} onPress={() => this.emit('onRecordCellPress', item)} />}
        renderEmptyView={() => <Empty picture="icon_purchase_records.png" pictureStyle={styles.picture} />}
      />
    );
  }

  override renderChildren(): ReactNode {
    // The name of the first tab decides about the tab bar: with one, undefined leaves the usual
    // bar in place; without one, the bar is replaced by nothing.
    const { status, shown } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <PagedTabView
          {...this.tabs}
          onChangeTab={(from, to) => this.emit('onTabChange', from, to)}
          renderTabBar={shown.tabs[0]?.name ? undefined : () => null}
          renderPage={({ list }) => this.renderRecords(list)}
        />
      </Page>
    );
  }
}

/**
 * The picture keeps 3 to 2: 360 wide makes 240 high.
 */
const styles = StyleSheet.create({
  picture: { width: G_WIN_WIDTH, height: (G_WIN_WIDTH * 2) / 3 },
});
