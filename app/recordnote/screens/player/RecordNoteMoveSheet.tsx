/*
 * Offers the categories as rows and passes on the pressed one at once, with no choice to confirm;
 * the list and the way back reach `CategorySheet` through the spread.
 */
import type { NoteCategory } from '../../api/RecordNoteApi';
import { RecordNoteCategoryCell } from '../../widgets/RecordNoteCategoryCell';
import { CategorySheet } from './CategorySheet';

interface RecordNoteMoveSheetProps {
  data: readonly NoteCategory[];
  onPressItem: (category: NoteCategory) => void;
  onPressBack: () => void;
}

/** Where a file goes. */
export const RecordNoteMoveSheet = ({ onPressItem, ...sheet }: RecordNoteMoveSheetProps) => (
  <CategorySheet
    title="移动至"
    renderItem={(category) => (
      <RecordNoteCategoryCell key={category.uid} data={category} onPress={() => onPressItem(category)} />
    )}
    {...sheet}
  />
);
