/*
 * Draws a row of fixed height in which the title takes the free width and the cancel button keeps
 * its own.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';

interface SheetHeaderProps {
  title: string;
  /**
   * Without it the button is still drawn, but has no handler.
   */
  onCancelPress?: () => void;
}

/** What the sheet is for at the left, and the way out at the right. */
export function SheetHeader({ title, onCancelPress }: SheetHeaderProps) {
  return (
    <View style={styles.row}>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Button style={styles.cancel} onPress={onCancelPress}>
        <Text style={styles.cancelText}>取消</Text>
      </Button>
    </View>
  );
}

/**
 * The row pads only its left side: the cancel button brings its own padding up to the right edge,
 * so its whole height and width can be pressed.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 50, paddingLeft: 15 },
  title: { flex: 1, fontSize: 14, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  cancel: { height: 50, paddingHorizontal: 15, justifyContent: 'center' },
  cancelText: { fontSize: 14, color: ViewProps.COLOR_BODY_MINOR },
});
