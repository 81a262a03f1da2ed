/*
 * Lists the user's chips in rows whose height is worked out from the row index, apart from the
 * cell that draws them. The first row is 125 + 15 = 140 high and the later ones 125, so the index
 * test for the height must stay the same as the one for isFirst. Pressing a cell hands its chip up
 * to the owner.
 */
import { LargeListView } from '@/widgets/lists/LargeListView';
import type { PagedRows } from '@/widgets/lists/PagedList';
import type { ChipEntity } from '../../records/ChipEntity';
import { AWARD_CELL_GAP, AWARD_CELL_HEIGHT } from './awardCellSize';
import { ChipCell } from './ChipCell';

interface ChipListPageProps {
  paged: PagedRows<ChipEntity>;
  onRefresh: () => void;
  onReloadPress: () => void;
  onCellPress: (chip: ChipEntity) => void;
}

export const ChipListPage = ({ paged, onRefresh, onReloadPress, onCellPress }: ChipListPageProps) => (
  <LargeListView<ChipEntity>
    paged={paged}
    moduleCode="chipaward"
    emptyText="暂无碎片哦"
    heightForIndexPath={({ row }) => AWARD_CELL_HEIGHT + (row === 0 ? AWARD_CELL_GAP : 0)}
    renderIndexPath={({ row, rowData }) => <ChipCell isFirst={row === 0} chip={rowData} onPress={onCellPress} />}
    onRefresh={onRefresh}
    onPressReload={onReloadPress}
  />
);
