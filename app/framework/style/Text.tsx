import { Text as PhoneText, type TextProps as PhoneTextProps } from 'react-native';

export interface TextProps extends PhoneTextProps {
  /** The text keeps its size when the user has chosen larger fonts, for places with no room to grow. */
  noFit?: boolean;
}

/** Larger system fonts are followed up to here; beyond it, rows and buttons would no longer hold their texts. */
export const LARGEST_FONT_SCALE = 1.3;

export function Text({ noFit = false, ...props }: TextProps) {
  return <PhoneText allowFontScaling={!noFit} maxFontSizeMultiplier={LARGEST_FONT_SCALE} {...props} />;
}
