/*
 * Lists the won prizes page by page and passes refresh, loading more, retry and cell presses on to
 * its owner. Row heights are computed from the data before a cell is drawn, so they depend on the
 * same expressNumber that makes PrizeCell add its strip.
 */
import { LargeListView } from '@/widgets/lists/LargeListView';
import type { PagedRows } from '@/widgets/lists/PagedList';
import type { PrizeEntity } from '../../records/PrizeEntity';
import { AWARD_CELL_GAP, AWARD_CELL_HEIGHT } from './awardCellSize';
import { PrizeCell } from './PrizeCell';

interface PrizeListPageProps {
  paged: PagedRows<PrizeEntity>;
  onRefresh: () => void;
  onLoadMore: () => void;
  onReloadPress: () => void;
  onCellPress: (prize: PrizeEntity) => void;
}

const WITH_PARCEL = 27;

/**
 * A first row without an express number is 125 + 15 = 140 high, a later one 125. The testID is
 * what the tests use to find the list and fire its end.
 */
export const PrizeListPage = ({ paged, onRefresh, onLoadMore, onReloadPress, onCellPress }: PrizeListPageProps) => (
  <LargeListView<PrizeEntity>
    paged={paged}
    testID="prizes"
    moduleCode="fullaward"
    emptyText="暂无奖品哦"
    heightForIndexPath={({ row, rowData }) =>
      AWARD_CELL_HEIGHT + (rowData.expressNumber ? WITH_PARCEL : 0) + (row === 0 ? AWARD_CELL_GAP : 0)
    }
    renderIndexPath={({ row, rowData }) => <PrizeCell isFirst={row === 0} prize={rowData} onPress={onCellPress} />}
    onRefresh={onRefresh}
    onLoadMore={onLoadMore}
    onPressReload={onReloadPress}
  />
);
