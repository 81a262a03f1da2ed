/*
 * Centres one button in a row with space above and below; the caller decides when it can be
 * pressed.
 */
import { StyleSheet, View } from 'react-native';
import { NButton } from '../basic/NButton';

interface SheetButtonProps {
  text: string;
  /**
   * The sheets set it while no row is marked.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** Confirms what was chosen in the sheet. */
export function SheetButton({ text, disabled, onPress }: SheetButtonProps) {
  return (
    <View style={styles.row}>
      <NButton
        text={text}
        disabled={disabled}
        style={{ width: G_PD_WIDTH(345), height: G_PD_WIDTH(50) }}
        onPress={onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginVertical: 20, alignItems: 'center' },
});
