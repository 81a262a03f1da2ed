/*
 * Shows the recharge records as a plain list without a header. The rows arrive from the controller
 * through `refreshRecords`, and the inherited list props tie the list to the paging.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type RechargeRecord, RechargeRecordEntity } from '@/domain/coins/records/RechargeRecordEntity';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import { RecordRow } from '../../../widgets/RecordRow';

/**
 * The row is shared with the coin records; here its amount is the money from the entity, not
 * coins.
 */
const renderRecord = ({ item }: { item: RechargeRecord }): ReactNode => {
  const record = new RechargeRecordEntity(item);
  return <RecordRow title={record.getTitle()} date={record.getDate()} amount={record.getMoney()} />;
};

export class RechargeRecordView extends ListPageView<RechargeRecord> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('充值记录');

  refreshRecords(paged: PagedRows<RechargeRecord>): void {
    // The paged rows are all that this page shows, so the inherited `reloadData` is enough and no
    // state of its own is needed.
    this.reloadData(paged);
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed style={styles.page}>
        <PListView
          {...this.list}
          renderItem={renderRecord}
          renderNoMoreData={() => <NoMoreFooter text="没有更多记录啦~" />}
          renderEmptyView={() => (
            <Empty picture="icon_nodata_recharege.png" pictureStyle={styles.picture} textStyle={styles.empty} />
          )}
        />
      </Page>
    );
  }
}

/**
 * The picture for an empty list fills the window's width at a ratio of 3 to 2, so a width of 360
 * gives a height of 240. The negative margin pulls the text up by 30, towards the picture.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  picture: { width: G_WIN_WIDTH, height: (G_WIN_WIDTH * 2) / 3 },
  empty: { marginTop: -30 },
});
