/*
 * Shows a small menu at a given point of the window and keeps it inside the edges. The place is
 * worked out from the window's size, the fixed width and the number of items, so nothing has to be
 * measured first. A chosen item's action is handed to `MenuWindow` through `choose`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { MenuWindow } from '@/widgets/sheets/MenuWindow';

export interface PopupMenuItem {
  /**
   * Also the key of the item, so no two items of one menu may share a title.
   */
  title: string;
  icon: ImageName;
  onPress: () => void;
}

interface PopupMenuProps {
  items: readonly PopupMenuItem[];
  /** The middle of the menu's upper edge, in the window. */
  x: number;
  y: number;
  onClose: () => void;
}

const WIDTH = 160;
/**
 * Used for the style and for the reckoning of `top`; both must agree, or the menu could reach over
 * the lower edge.
 */
const ITEM_HEIGHT = 48;
const MARGIN = 15;

/** What can be done with a row that was pressed long. A tap beside it closes it. */
export function PopupMenu({ items, x, y, onClose }: PopupMenuProps) {
  const window = useWindowDimensions();
  // The lower bound is applied last, so a menu too large for the window starts at the margin.
  const within = (place: number, most: number) => Math.max(MARGIN, Math.min(place, most - MARGIN));
  // In a window 390 wide with `x` at 380, the wish is 300 and the limit 390 - 160 - 15 = 215, so
  // the right edge ends at 375.
  const left = within(x - WIDTH / 2, window.width - WIDTH);
  const top = within(y, window.height - items.length * ITEM_HEIGHT);
  return (
    <MenuWindow style={styles.outside} onClose={onClose}>
      {(choose) => (
        <View accessibilityRole="menu" style={[styles.menu, { left, top }]}>
          {items.map(({ title, icon, onPress }, index) => (
            <Button
              key={title}
              accessibilityRole="menuitem"
              style={[styles.item, index > 0 && styles.line]}
              onPress={() => choose(onPress)}
            >
              <ImageView source={G_IMAGE(icon)} style={styles.icon} />
              <Text style={styles.title}>{title}</Text>
            </Button>
          ))}
        </View>
      )}
    </MenuWindow>
  );
}

const styles = StyleSheet.create({
  outside: { backgroundColor: 'rgba(0,0,0,0.15)' },
  menu: {
    position: 'absolute',
    width: WIDTH,
    borderRadius: 12,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 4px 20px rgba(38,50,63,0.2)',
  },
  item: { flexDirection: 'row', alignItems: 'center', height: ITEM_HEIGHT, paddingHorizontal: 15 },
  line: { borderTopWidth: ViewProps.BORDER_SIZE_1, borderTopColor: ViewProps.COLOR_SPLIT },
  icon: { width: 20, height: 20, marginRight: 12 },
  title: { flex: 1, fontSize: 15, color: ViewProps.COLOR_TITLE },
});
