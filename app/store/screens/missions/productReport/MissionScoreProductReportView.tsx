/*
 * Shows the coin records as a list, one row each with title, date and amount. The controller hands
 * over paged rows through refreshDataSource, the base class takes them in with reloadData, and
 * rendering spreads the resulting list properties into the list widget.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type CoinRecord, CoinRecordEntity } from '@/domain/coins/records/CoinRecordEntity';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { RecordRow } from '../../../widgets/RecordRow';

/**
 * Kept outside the class, so the list gets the same function on every render. The raw record is
 * wrapped in its entity here because title, date and coin text come from the entity's methods.
 */
const renderRecord = ({ item }: { item: CoinRecord }): ReactNode => {
  const record = new CoinRecordEntity(item);
  return (
    <RecordRow title={record.getTitle()} date={record.getDate()} amount={record.getCoin()} amountStyle={styles.coins} />
  );
};

export class MissionScoreProductReportView extends ListPageView<CoinRecord> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('Vel币明细');

  /**
   * Gives the controller a name to call, and leaves the keeping of the rows to the base class.
   */
  refreshDataSource(paged: PagedRows<CoinRecord>): void {
    this.reloadData(paged);
  }

  /**
   * The list properties are spread first, so the row, footer and empty renderers given after them
   * win over any of the same name.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <PListView
          {...this.list}
          renderItem={renderRecord}
          renderNoMoreData={() => <NoMoreFooter text="没有更多记录啦～" />}
          renderEmptyView={() => <Empty picture="icon_vlk_error_1.png" text="没有Vel币记录哦～" />}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  coins: { color: '#D9B00A' },
});
