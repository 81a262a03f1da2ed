import type { Ref } from 'react';
import { LargeListView } from '@/widgets/lists/LargeListView';
import type { ChipEntity } from '../../records/ChipEntity';
import { AWARD_CELL_GAP, AWARD_CELL_HEIGHT } from './awardCellSize';
import { ChipCell } from './ChipCell';

interface ChipListPageProps {
  ref: Ref<LargeListView<ChipEntity>>;
  onRefresh: () => void;
  onReloadPress: () => void;
  onCellPress: (chip: ChipEntity) => void;
}

export const ChipListPage = ({ ref, onRefresh, onReloadPress, onCellPress }: ChipListPageProps) => (
  <LargeListView<ChipEntity>
    ref={ref}
    moduleCode="chipaward"
    emptyText="暂无碎片哦"
    heightForIndexPath={({ row }) => AWARD_CELL_HEIGHT + (row === 0 ? AWARD_CELL_GAP : 0)}
    renderIndexPath={({ row, rowData }) => <ChipCell isFirst={row === 0} chip={rowData} onPress={onCellPress} />}
    onRefresh={onRefresh}
    onPressReload={onReloadPress}
  />
);
