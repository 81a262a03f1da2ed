import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ColumnPicker, type ColumnPickerProps } from './ColumnPicker';

export interface NumberPickerProps extends ColumnPickerProps {
  /** Names the two columns: how long the device may be used, and how long it then rests. */
  isAntiFatigue?: boolean;
}

/** Picks from fixed lists: counts, minutes, volumes, dates. */
export function NumberPicker({ isAntiFatigue = false, ...props }: NumberPickerProps) {
  const caption = isAntiFatigue && (
    <View style={styles.captions}>
      <Text style={styles.caption}>使用时间</Text>
      <Text style={styles.caption}>休息时间</Text>
    </View>
  );
  return <ColumnPicker {...props} caption={caption} sheet={sheet} />;
}

const styles = StyleSheet.create({
  confirm: { fontWeight: '600', color: ViewProps.COLOR_MAIN },
  captions: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingHorizontal: 12,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  caption: { flex: 1, fontSize: 14, textAlign: 'center', color: ViewProps.COLOR_BODY },
});

const sheet = { confirmStyle: styles.confirm };
