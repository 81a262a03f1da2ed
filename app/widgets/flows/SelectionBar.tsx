import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { NavBar } from '@/framework/screen/NavBar';
import { TextTicker } from '../common/TextTicker';
import type { RowSelection } from './RowSelection';

interface SelectionBarProps<Id> {
  /** Such as "已选3个专辑". */
  title: string;
  /** The ids of all rows loaded so far. */
  rows: readonly Id[];
  selected: RowSelection<Id>;
  onSelect: (selected: RowSelection<Id>) => void;
  onClose: () => void;
}

/** Stands in for the navigation bar while the user chooses rows of the list below it. */
export function SelectionBar<Id>({ title, rows, selected, onSelect, onClose }: SelectionBarProps<Id>) {
  const options = {
    leftButton: selected.hasAll(rows) ? '取消全选' : '全选',
    leftTextStyle: styles.button,
    title: <TextTicker style={styles.title}>{title}</TextTicker>,
    rightButton: '关闭',
    rightTitleStyle: styles.button,
  };
  return (
    <View style={styles.place}>
      <NavBar options={options} leftButtonPress={() => onSelect(selected.toggleAll(rows))} rightButtonPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { height: ViewProps.NAV_HEIGHT },
  button: { fontSize: 14, color: ViewProps.COLOR_BODY },
  title: { fontSize: 16, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
