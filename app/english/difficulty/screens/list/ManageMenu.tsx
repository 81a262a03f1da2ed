/*
 * Shows a small menu over a page and reports the row that was pressed. The rows are a fixed table
 * of titles and types, and the caller decides what each type leads to.
 */
import { StyleSheet, View } from 'react-native';
import { type BaseController, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import type { ManageType } from '../manage/manageTypes';

/** Without a type something new is added. */
const ROWS: [title: string, type?: ManageType][] = [
  ['新增内容'],
  ['加入Mirelo库', 'addMirelo'],
  ['移出Mirelo', 'removeMirelo'],
  ['多选删除', 'delete'],
];

type OnChoose = (type?: ManageType) => void;

/**
 * The title serves as the key, so no two rows may share one.
 */
const ManageMenu = ({ onChoose }: { onChoose: OnChoose }) => (
  <View style={styles.menu}>
    {ROWS.map(([title, type]) => (
      <Button key={title} accessibilityRole="menuitem" style={styles.row} onPress={() => onChoose(type)}>
        <Text noFit numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </Button>
    ))}
  </View>
);

/** Hangs from the navigation bar until something is chosen, or a tap beside it. */
export function showManageMenu(page: BaseController, onChoose: OnChoose): void {
  // The menu is taken down before the choice is passed on, so that the caller can open a page at
  // once. Neither modal call is awaited.
  const choose: OnChoose = (type) => {
    void page.removeModalTaggle();
    onChoose(type);
  };
  void page.showModalToggle({ children: <ManageMenu onChoose={choose} /> });
}

/**
 * The menu is placed absolutely, 4 below the height of the navigation bar.
 */
const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    top: ViewProps.NAV_HEIGHT + 4,
    right: 15,
    borderRadius: 8,
    backgroundColor: '#4D4D4D',
    overflow: 'hidden',
  },
  row: { height: 48, justifyContent: 'center', paddingHorizontal: 16 },
  title: { fontSize: 14, textAlign: 'center', color: '#FFF' },
});
