/*
 * Shows the coin records as a list under a header with the balance. The controller pushes both in
 * through `refreshRecords`, and the inherited list props connect the list to the paging. The
 * view's own part is to decide when the balance is known well enough to be shown.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type CoinRecord, CoinRecordEntity } from '@/domain/coins/records/CoinRecordEntity';
import { ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import type { CoinRecords } from '../../../api/CoinApi';
import { RecordRow } from '../../../widgets/RecordRow';
import { CoinBalance } from './CoinBalance';

interface CoinRecordState extends ListState<CoinRecord> {
  balance: CoinRecords;
}

/**
 * The raw record is wrapped in its entity, which supplies the title, date and amount for the row.
 */
const renderRecord = ({ item }: { item: CoinRecord }): ReactNode => {
  const record = new CoinRecordEntity(item);
  return <RecordRow title={record.getTitle()} date={record.getDate()} amount={record.getCoin()} />;
};

export class CoinRecordView extends ListPageView<CoinRecord, object, object, CoinRecordState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(
    'Vel币明细',
    <ImageView accessibilityLabel="说明" source={G_IMAGE('icon_about.png')} style={styles.about} />,
  );
  override state: CoinRecordState = { paged: NOTHING_LOADED, balance: {} };

  /**
   * Both go into one `setState`, so the header and the rows are drawn from the same call.
   */
  refreshRecords(paged: PagedRows<CoinRecord>, balance: CoinRecords): void {
    this.setState({ paged, balance });
  }

  override renderChildren(): ReactNode {
    const { paged, balance } = this.state;
    // Until an answer is there, `balance` is still empty and the header would claim 0 coins, so it
    // is held back while loading and after a failure. An empty list does count as known: its
    // header stands above the empty text.
    const isKnown = paged.status !== 'loading' && paged.status !== 'failed';
    return (
      <Page isFixed style={styles.page}>
        <PListView
          {...this.list}
          ListHeaderComponent={isKnown ? <CoinBalance balance={balance} /> : undefined}
          renderItem={renderRecord}
          renderNoMoreData={() => <NoMoreFooter text="没有更多记录啦~" />}
          renderEmptyView={() => <Empty text="呀，木有Vel币记录～" />}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  page: { backgroundColor: ViewProps.BG_COLOR_2 },
  about: { width: 19, height: 19 },
});
