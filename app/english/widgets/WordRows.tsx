/*
 * Feeds a large list with word cells, whose heights are worked out from the data before they are
 * drawn. Whether a selection is passed decides if the rows are for choosing, and one handler takes
 * the taps of both kinds.
 */
import { useMemo } from 'react';
import type { Id } from '@/framework/records/Id';
import type { RowSelection } from '@/widgets/flows/RowSelection';
import { LargeListView, type LargeListViewProps } from '@/widgets/lists/LargeListView';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { CARD_SPACE } from '../records/StudyItem';
import type { WordEntity } from '../records/WordEntity';
import { cardRowHeight } from './LetterCardCell';
import { SelectableWordCell } from './SelectableWordCell';

interface WordRowsProps extends LargeListViewProps<WordEntity> {
  /** With it words are chosen. */
  selected?: RowSelection<Id>;
  onPressWord?: (word: WordEntity) => void;
}

/**
 * Replaces the half space above the first card by a whole one. The list gets its heights
 * separately, so cardRowHeight has to allow for this at row 0.
 */
const FIRST_ROW = { paddingTop: CARD_SPACE };

/** Before the first answer nobody knows how many there are. */
export const isCounted = ({ rows, status }: PagedRows<unknown>): boolean => rows.length > 0 || status === 'ready';

/** A list of words, also of a thousand. */
export function WordRows({ selected, onPressWord, ...list }: WordRowsProps) {
  // A set spares each row a search through all ids. An empty selection still makes a set, so
  // choosing stays on with nothing chosen.
  const chosen = useMemo(() => selected && new Set(selected.ids), [selected]);
  return (
    <LargeListView<WordEntity>
      {...list}
      heightForIndexPath={({ rowData, row }) => cardRowHeight(rowData, row)}
      renderIndexPath={({ rowData, row }) => (
        <SelectableWordCell
          data={rowData}
          style={row === 0 && FIRST_ROW}
          isEdit={chosen !== undefined}
          isSelected={chosen?.has(rowData.uid)}
          onPressSelectItem={onPressWord}
          onPress={onPressWord}
        />
      )}
    />
  );
}
