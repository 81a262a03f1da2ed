/*
 * Draws each item as a button with its title and a mark, in a scroll view that is as tall as its
 * rows up to a share of the screen. It keeps no selection: a press only hands the item over, and
 * the mark changes when the caller passes new items.
 */
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { Image } from '../basic/Image';
import type { Choice } from './Choice';

interface ChoiceListProps<Item extends Choice> {
  items: readonly Item[];
  /** Screen readers tell whether several rows can be selected. */
  isMultiple: boolean;
  /**
   * This and `titleStyle` come after the list's own styles and win where both set a value.
   */
  rowStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Gets the very object from `items`, so a caller with a narrower row type keeps that type.
   */
  onItemPress: (item: Item) => void;
}

/** The part of the screen that the rows may take before they scroll. */
const MOST_OF_SCREEN = 0.6;

/** Rows with a mark. */
export function ChoiceList<Item extends Choice>(props: ChoiceListProps<Item>) {
  const { items, isMultiple, rowStyle, titleStyle, onItemPress } = props;
  // Two quick presses on a row are two valid changes, mark and unmark, so the rows turn
  // `preventDoubleClick` off.
  return (
    <ScrollView style={[styles.list, { maxHeight: G_WIN_HEIGHT * MOST_OF_SCREEN }]}>
      {items.map((item) => (
        <Button
          key={item.id}
          accessibilityRole={isMultiple ? 'checkbox' : 'radio'}
          accessibilityState={{ checked: item.isSelected ?? false }}
          accessibilityLabel={item.title}
          preventDoubleClick={false}
          style={[styles.row, rowStyle]}
          onPress={() => onItemPress(item)}
        >
          <Text numberOfLines={1} style={[styles.title, titleStyle]}>
            {item.title}
          </Text>
          <Image
            source={G_IMAGE(item.isSelected ? 'icon_group_selected.png' : 'book_push_unselect.png') as number}
            contentFit="contain"
            style={styles.mark}
          />
        </Button>
      ))}
    </ScrollView>
  );
}

/**
 * A scroll view grows into free height by default; `flexGrow: 0` keeps a short list as short as
 * its rows.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  row: { flexDirection: 'row', alignItems: 'center', height: 50, paddingHorizontal: 15 },
  title: { flex: 1, marginRight: 15, fontSize: 15, color: ViewProps.COLOR_TITLE },
  mark: { width: 17, height: 17 },
});
