/*
 * Shows a list of points with a tick on the chosen ones, passing all other list props through to
 * PListView.
 */
import { useMemo } from 'react';
import type { Id } from '@/framework/records/Id';
import type { RowSelection } from '@/widgets/flows/RowSelection';
import { PListView, type PListViewProps } from '@/widgets/lists/PListView';
import type { KnowledgePointEntity } from '../records/KnowledgePointEntity';
import { KnowledgePointCell } from './KnowledgePointCell';

interface ChoosablePointsProps extends PListViewProps<KnowledgePointEntity> {
  selected: RowSelection<Id>;
  /**
   * Only reports the press; the owner changes the selection and hands it back in.
   */
  onPressItem: (point: KnowledgePointEntity) => void;
}

/** What the button at the right of the navigation bar does. */
export const wholeChoiceTitle = ({ count }: RowSelection<Id>): string => (count > 0 ? '取消已选' : '全选');

/** Points with ticks, also a thousand of them. */
export function ChoosablePoints({ selected, onPressItem, ...list }: ChoosablePointsProps) {
  // A set spares every row a search through all ids. It is rebuilt when `selected` is another
  // object, so ids changed in place wouldn't show.
  const chosen = useMemo(() => new Set(selected.ids), [selected]);
  return (
    <PListView<KnowledgePointEntity>
      {...list}
      renderItem={({ item }) => (
        <KnowledgePointCell point={item} isSelected={chosen.has(item.uid)} onPress={() => onPressItem(item)} />
      )}
    />
  );
}
