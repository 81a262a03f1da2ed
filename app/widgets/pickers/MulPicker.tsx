import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { ColumnPicker, type ColumnPickerProps } from './ColumnPicker';

export interface MulPickerProps extends ColumnPickerProps {
  /** Each column shows the children of what is chosen in the column before, as province, city and county. */
  cascade?: boolean;
}

/** Picks one value for each column, on request each depending on the one before. */
export function MulPicker(props: MulPickerProps) {
  return <ColumnPicker {...props} sheet={sheet} />;
}

const styles = StyleSheet.create({
  text: { fontSize: 14 },
  title: { fontSize: 14, color: ViewProps.COLOR_SUBTITLE },
});

const sheet = {
  headerHeight: 40,
  titleStyle: styles.title,
  cancelStyle: styles.text,
  confirmStyle: styles.text,
};
