/*
 * Shows the weekdays, or rows of the caller, as a list in which several can be marked. The rows
 * are filtered and copied into state on the first render; after that each press puts a new array
 * in their place, and confirming reads the ids from it. Whether `datas` is given decides the
 * header, the styles and the way a press changes the marks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { type Choice, hasId, selectChoices, selectedChoices } from './Choice';
import { ChoiceList } from './ChoiceList';
import { SheetButton } from './SheetButton';
import { SheetHeader } from './SheetHeader';
import { SheetPanel } from './SheetPanel';

/**
 * Numeric ids let the answer be `number[]`, while `selectIds` and `canSelectDays` may also name
 * rows by text.
 */
type WeekChoice = Choice & { id: number };

export interface WeekSheetProps {
  /** The caller's own rows in place of the weekdays. The one with the id 0 excludes all others. */
  datas?: readonly WeekChoice[];
  /**
   * Ids without an offered row have no effect.
   */
  selectIds?: readonly Choice['id'][];
  /** Only these are shown; none shows all. */
  canSelectDays?: readonly Choice['id'][];
  /** Gets the ids in the order of the rows. */
  onEnterPress?: (ids: number[]) => void;
  /**
   * Called from the header above the caller's own rows; the weekday header has no cancel button.
   */
  onPressDismiss?: () => void;
}

/**
 * Applied only to `datas`: among the weekdays 0 can be Sunday, which must combine with other days.
 */
const EXCLUSIVE_ID = 0;

const toggle = (items: WeekChoice[], pressed: WeekChoice): WeekChoice[] =>
  items.map((item) => (item.id === pressed.id ? { ...item, isSelected: !item.isSelected } : item));

const toggleExclusively = (items: WeekChoice[], pressed: WeekChoice): WeekChoice[] =>
  toggle(items, pressed).map((item) => {
    // Pressing 0 clears all other rows, and pressing another row clears just 0. With 2 and 3
    // marked, a press on 0 leaves only 0; a press on 3 then leaves only 3.
    const isExcluded = item.id !== pressed.id && (pressed.id === EXCLUSIVE_ID || item.id === EXCLUSIVE_ID);
    return isExcluded ? { ...item, isSelected: false } : item;
  });

/** Asks for weekdays. The two sheets for it differ in the numbers of the weekdays. */
export function WeekSheet({ weekdays, ...props }: WeekSheetProps & { weekdays: readonly WeekChoice[] }) {
  const { datas, selectIds = [], canSelectDays = [], onEnterPress, onPressDismiss } = props;
  // Filtering comes first, so a day that cannot be selected is never answered: `canSelectDays` [2,
  // 4] with `selectIds` [2, 3] starts with only 2 marked.
  const [items, setItems] = useState(() => {
    const offered = (datas ?? weekdays).filter((item) => canSelectDays.length === 0 || hasId(canSelectDays, item));
    return selectChoices(offered, selectIds);
  });
  const selected = selectedChoices(items);

  return (
    <SheetPanel>
      {datas ? (
        <SheetHeader title="选择周期" onCancelPress={onPressDismiss} />
      ) : (
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            新学日期
          </Text>
        </View>
      )}
      <ChoiceList
        isMultiple
        items={items}
        rowStyle={!datas && styles.row}
        titleStyle={datas ? styles.ownTitle : styles.weekday}
        onItemPress={(pressed) => setItems(datas ? toggleExclusively(items, pressed) : toggle(items, pressed))}
      />
      <SheetButton
        text="确定"
        disabled={selected.length === 0}
        onPress={() => onEnterPress?.(selected.map(({ id }) => id))}
      />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  header: { height: 50, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F9F9FB' },
  title: { fontSize: 16, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  row: { borderBottomWidth: BORDER_SIZE_1, borderBottomColor: ViewProps.COLOR_SPLIT },
  weekday: { fontSize: 16 },
  ownTitle: { fontSize: 14 },
});
