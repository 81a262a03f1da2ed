/*
 * Draws a centred strip with a label and an arrow that point out what the next press will do. It
 * doesn't remember whether the section is open: the caller flips `unfold` in `onPress` and passes
 * it back in.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';

interface EdifyShowAllButtonProps {
  onPress: () => void;
  unfold?: boolean;
  /** What it says while the section is folded. */
  text?: string;
  style?: StyleProp<ViewStyle>;
}

/** Folds a long section, and opens it. */
export function EdifyShowAllButton({ onPress, unfold = false, text = '查看全部', style }: EdifyShowAllButtonProps) {
  // `text` is used for the folded state alone; an open section reads 收起 whatever the caller
  // passed. The arrow follows the same flag.
  const label = unfold ? '收起' : text;
  return (
    <Button preventDoubleClick={false} accessibilityLabel={label} style={[styles.strip, style]} onPress={onPress}>
      <Text style={ViewProps.TEXT_NOTE}>{label}</Text>
      <ImageView source={G_IMAGE(unfold ? 'edify_arrow_up.png' : 'edify_arrow_down.png')} style={styles.arrow} />
    </Button>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 40 },
  arrow: { width: 12, height: 8 },
});
