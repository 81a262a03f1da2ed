import { CollectedItem } from '@/domain/netDisk/CollectedItem';
import { DiskRow } from './DiskRow';

/** A folder that the parents have collected, as the server writes it. */
export const CollectedRow = ({ item, onPress }: { item: string; onPress: () => void }) => (
  <DiskRow name={new CollectedItem(item).title} picture="guard_file.png" onPress={onPress} />
);
