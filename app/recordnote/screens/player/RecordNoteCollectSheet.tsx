/*
 * Lets the user tick any number of categories and hands over the whole choice at once. The ticks
 * live in this sheet and begin with the categories that hold the track; nothing leaves it until
 * the confirm button passes them to `onPressEnsure`.
 */
import { useState } from 'react';
import { type Id, isSameId } from '@/framework/records/Id';
import { ImageView } from '@/widgets/basic/ImageView';
import { SheetButton } from '@/widgets/sheets/SheetButton';
import type { NoteCategory } from '../../api/RecordNoteApi';
import { RecordNoteCategoryCell } from '../../widgets/RecordNoteCategoryCell';
import { CategorySheet } from './CategorySheet';

interface RecordNoteCollectSheetProps {
  data: readonly NoteCategory[];
  /** Those that keep the track so far. */
  categoryIds: readonly Id[];
  onPressEnsure: (categoryIds: Id[]) => void;
  onPressBack: () => void;
}

/** Which categories keep a track. */
export function RecordNoteCollectSheet({ data, categoryIds, onPressEnsure, onPressBack }: RecordNoteCollectSheetProps) {
  // Worked out on the first render only, so later props don't undo a tick. The ids are taken from
  // `data` rather than from `categoryIds`, which lets the code below compare them with `===` and
  // `includes`.
  const [checked, setChecked] = useState(() =>
    data.map(({ uid }) => uid).filter((uid) => categoryIds.some((id) => isSameId(id, uid))),
  );
  // Flips one id and rebuilds the rest in the order of `data`: with 11, 12 and 13 on offer and 13
  // ticked, pressing 11 gives 11, 13.
  const toggle = (uid: Id): void =>
    setChecked((before) =>
      data.map((category) => category.uid).filter((id) => (id === uid ? !before.includes(id) : before.includes(id))),
    );
  return (
    <CategorySheet
      title="收藏至"
      data={data}
      onPressBack={onPressBack}
      renderItem={(category) => {
        const isChecked = checked.includes(category.uid);
        const picture = G_IMAGE(isChecked ? 'icon_record_note_checked.png' : 'icon_record_note_uncheck.png');
        return (
          <RecordNoteCategoryCell
            key={category.uid}
            data={category}
            accessibilityRole="checkbox"
            accessibilityState={{ checked: isChecked }}
            rightComponent={<ImageView source={picture} style={{ width: 17, height: 17 }} />}
            onPress={() => toggle(category.uid)}
          />
        );
      }}
    >
      <SheetButton text="确认" onPress={() => onPressEnsure(checked)} />
    </CategorySheet>
  );
}
