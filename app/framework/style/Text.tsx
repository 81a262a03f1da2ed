import { Text as PhoneText, type TextProps as PhoneTextProps, Platform, StyleSheet } from 'react-native';
import { callSafely } from '../utils/listeners';

export interface TextProps extends PhoneTextProps {
  /** The text keeps its size when the user has chosen larger fonts, for places with no room to grow. */
  noFit?: boolean;
}

/** Larger system fonts are followed up to here; beyond it, rows and buttons would no longer hold their texts. */
export const LARGEST_FONT_SCALE = 1.3;

/** Before Android 9 every weight below bold is drawn like none. */
const KNOWS_ONLY_BOLD = Platform.OS === 'android' && Platform.Version < 28;

/** Android shortens several lines only at their end; anywhere else it cuts them off without "…". */
const findEnd = ({ numberOfLines = 0, ellipsizeMode }: PhoneTextProps): PhoneTextProps['ellipsizeMode'] =>
  Platform.OS === 'android' && numberOfLines > 1 ? 'tail' : ellipsizeMode;

const isHeavy = (style: TextProps['style']): boolean => Number(StyleSheet.flatten(style)?.fontWeight) >= 600;

export function Text({ noFit = false, style, onPress, ...props }: TextProps) {
  return (
    <PhoneText
      allowFontScaling={!noFit}
      maxFontSizeMultiplier={LARGEST_FONT_SCALE}
      {...props}
      ellipsizeMode={findEnd(props)}
      onPress={onPress && ((event) => callSafely(() => onPress(event)))}
      style={KNOWS_ONLY_BOLD && isHeavy(style) ? [style, styles.bold] : style}
    />
  );
}

const styles = StyleSheet.create({
  bold: { fontWeight: 'bold' },
});
