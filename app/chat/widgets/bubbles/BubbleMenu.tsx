/*
 * Places a row of actions above or below a bubble whose frame the caller has measured. The
 * position is computed from that frame, the window's width and fixed item sizes, so the menu
 * needn't be laid out first. A pressed action is handed to the `choose` of `MenuWindow` instead of
 * being called directly.
 */
import { StyleSheet, View } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { MenuWindow } from '@/widgets/sheets/MenuWindow';

/** Where a bubble stands in the window. */
export interface BubbleFrame {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface BubbleAction {
  /**
   * Also serves as the item's key, so titles have to differ within one menu.
   */
  title: string;
  onPress: () => void;
}

interface BubbleMenuProps {
  frame: BubbleFrame;
  actions: readonly BubbleAction[];
  onClose: () => void;
}

const ITEM_WIDTH = 84;
const HEIGHT = 40;
const GAP = 6;
const NARROW = 99;

/** What can be done with a bubble that was pressed long. A tap beside it closes it. */
export function BubbleMenu({ frame, actions, onClose }: BubbleMenuProps) {
  const window = useHWContext();
  const width = actions.length * ITEM_WIDTH;
  // How far the menu's middle lies from the bubble's left edge.
  const shift = frame.width <= NARROW ? 30 : 50;
  // Keeps the menu inside the window. With x 300, a wide bubble, two actions and a window of 375,
  // the wish is 300 + 50 - 84 = 266, but the right limit of 207 less the margin wins. The left
  // margin is applied last, so a menu too wide for the window starts there.
  const left = Math.max(ViewProps.SPACE, Math.min(frame.x + shift - width / 2, window.width - width - ViewProps.SPACE));
  // A menu above a bubble this high up would reach into the navigation bar.
  const isBelow = frame.y < ViewProps.NAV_HEIGHT + HEIGHT;
  // A bubble at y 200 gets its menu at 154, which ends 6 above it.
  const top = isBelow ? frame.y + frame.height + GAP : frame.y - HEIGHT - GAP;
  return (
    <MenuWindow onClose={onClose}>
      {(choose) => (
        <View accessibilityRole="menu" style={[styles.menu, { left, top, width }]}>
          {actions.map(({ title, onPress }, index) => (
            <Button
              key={title}
              accessibilityRole="menuitem"
              style={[styles.item, index > 0 && styles.line]}
              onPress={() => choose(onPress)}
            >
              <Text noFit style={styles.title}>
                {title}
              </Text>
            </Button>
          ))}
        </View>
      )}
    </MenuWindow>
  );
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    flexDirection: 'row',
    height: HEIGHT,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_TIPS_BG,
    boxShadow: '0 2px 10px #26323F33',
  },
  item: { width: ITEM_WIDTH, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  line: { borderLeftWidth: ViewProps.BORDER_SIZE_1, borderLeftColor: '#FFFFFF33' },
  title: { fontSize: 14, color: '#fff' },
});
