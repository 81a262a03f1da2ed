/*
 * Shows a sheet of named rows and answers with the row that was pressed. `chooseOnSheet` opens it
 * through the common picker and passes the picker's `onAnswer` as the click handler, so the sheet
 * itself holds no state and has no button to confirm. The type parameter keeps the caller's own
 * fields, such as a code or an id, on the answered item.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { type BaseController, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { openPicker, type Refuse } from '@/widgets/pickers/openPicker';
import { SheetPanel } from '@/widgets/sheets/SheetPanel';

interface DialChoice {
  name: string;
  /**
   * Only marks the row and is announced as checked; missing counts as false. Several items may be
   * marked at once, as with contents that are already taken.
   */
  selected?: boolean;
}

interface DialChoiceSheetProps<Item extends DialChoice> {
  title: string;
  items: readonly Item[];
  onItemClick: (item: Item, index: number) => void;
}

/**
 * A press doesn't move the mark, it only reports the item. Rows are keyed by their index, so two
 * items may have the same name.
 */
function DialChoiceSheet<Item extends DialChoice>({ title, items, onItemClick }: DialChoiceSheetProps<Item>) {
  return (
    <SheetPanel>
      <GroupHeader title={title} style={styles.header} />
      <ScrollView style={styles.list}>
        {items.map((item, index) => (
          <Button
            key={index}
            accessibilityRole="radio"
            accessibilityLabel={item.name}
            accessibilityState={{ checked: item.selected ?? false }}
            style={styles.row}
            onPress={() => onItemClick(item, index)}
          >
            <Text numberOfLines={1} style={styles.name}>
              {item.name}
            </Text>
            {item.selected && <Image source={G_IMAGE('icon_record_note_checked.png') as number} style={styles.mark} />}
          </Button>
        ))}
      </ScrollView>
    </SheetPanel>
  );
}

/**
 * Leaves out `onItemClick`, because the picker supplies it.
 */
interface SheetOptions<Item extends DialChoice> extends Omit<DialChoiceSheetProps<Item>, 'onItemClick'> {
  /**
   * Can turn down a pressed item with a text to show; the sheet then stays for another choice.
   */
  refuse?: Refuse<Item>;
}

/** A press on a row is the choice. Answers nothing when the sheet was left. */
export const chooseOnSheet = <Item extends DialChoice>(
  page: BaseController,
  { refuse, ...sheet }: SheetOptions<Item>,
): Promise<Item | undefined> =>
  openPicker<Item>(page, refuse, ({ onAnswer }) => <DialChoiceSheet {...sheet} onItemClick={onAnswer} />);

/**
 * The rows are 50 high, so the list shows six of them at its greatest height of 300 and scrolls
 * beyond that.
 */
const styles = StyleSheet.create({
  header: { height: 56, paddingHorizontal: ViewProps.SPACE },
  list: { minHeight: 200, maxHeight: 300 },
  row: { flexDirection: 'row', alignItems: 'center', height: 50, paddingHorizontal: ViewProps.SPACE },
  name: { ...ViewProps.TEXT_TITLE, flex: 1 },
  mark: { width: 20, height: 20 },
});
