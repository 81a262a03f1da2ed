/*
 * Draws one chip as an award card. The count is owned over needed, such as 3/5, and the compose
 * button stays disabled until the chip's isComplete is set.
 */
import type { ChipEntity } from '../../records/ChipEntity';
import { AwardCard } from './AwardCard';

interface ChipCellProps {
  chip: ChipEntity;
  isFirst: boolean;
  onPress: (chip: ChipEntity) => void;
}

export const ChipCell = ({ chip, isFirst, onPress }: ChipCellProps) => (
  <AwardCard
    image={chip.image}
    name={chip.awardName}
    detail={`数量：${chip.amount}/${chip.composeCount}`}
    buttonText="合成"
    disabled={!chip.isComplete}
    isFirst={isFirst}
    onPress={() => onPress(chip)}
  />
);
