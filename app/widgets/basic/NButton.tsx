/*
 * Draws a pill-shaped button in two layers: an outer one that takes the press and a face that
 * holds the gradient or border and the content. Both get the same props and work out their height
 * with the same helper, so that they match. The face is exported by itself for places where
 * something around it handles the press.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/framework/style/Text';
import { Button } from './Button';

export interface NButtonProps {
  text?: string;
  onPress?: () => void;
  onPressIn?: () => void;
  disabled?: boolean;
  /** Looks disabled, but tells the user why when it is tapped. */
  disabledCanClick?: boolean;
  isBordered?: boolean;
  /** For a row or a line of text. */
  isSmall?: boolean;
  /**
   * Wins over the grey of a disabled button too, and has no effect with `isBordered`.
   */
  linearColors?: readonly [ColorValue, ColorValue, ...ColorValue[]];
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  leftImage?: ReactNode;
  rightImage?: ReactNode;
  /**
   * Takes the place of the text and both images. When it returns null or undefined, these are
   * drawn after all.
   */
  renderContent?: () => ReactNode;
}

const ENABLED = ['#FFCC1A', '#FFC614', '#FFBF0D', '#FFB806', '#FFA200'] as const;
const DISABLED = ['#D3DAE1', '#CCD4DB', '#C5CED6', '#BFC8D1', '#ACB5BF'] as const;
const ACCENT = '#FFB604';

/**
 * The caller's style comes last and wins over the small one: `isSmall` alone gives 30, with a
 * height of 36 in the style it is 36. Without a height, or with one that is no number, such as a
 * percentage, 48 counts.
 */
const measure = ({ isSmall, style: ownStyle }: NButtonProps) => {
  const style: ViewStyle = StyleSheet.flatten([isSmall && styles.small, ownStyle]) ?? {};
  return { style, height: typeof style.height === 'number' ? style.height : 48 };
};

/** Only how the button looks, for a row that is pressed as a whole. */
export function NButtonFace(props: NButtonProps) {
  const { text, disabled = false, isBordered = false, isSmall } = props;
  const { style, height } = measure(props);
  const content = props.renderContent?.() ?? (
    <>
      {props.leftImage}
      <Text
        noFit
        numberOfLines={1}
        style={[styles.text, isSmall && styles.smallText, isBordered && styles.borderedText, props.textStyle]}
      >
        {text}
      </Text>
      {props.rightImage}
    </>
  );
  const borderColor = style.borderColor || ACCENT;
  // Half the height as radius makes the ends round: 24 at a height of 48. `containerStyle` comes
  // later and can change both.
  const innerStyle = [styles.inner, { height, borderRadius: height / 2, borderColor }, props.containerStyle];
  return isBordered ? (
    <View style={[innerStyle, styles.bordered]}>{content}</View>
  ) : (
    <LinearGradient colors={props.linearColors ?? (disabled ? DISABLED : ENABLED)} style={innerStyle}>
      {content}
    </LinearGradient>
  );
}

/** The app's pill button. */
export function NButton(props: NButtonProps) {
  const { text, onPress, onPressIn, disabled = false, disabledCanClick = false } = props;
  const { style, height } = measure(props);
  const outerStyle = [{ height, borderColor: style.borderColor || ACCENT, borderRadius: height / 2 }, style];
  // Without a handler, or when disabled, a plain view stands in that takes no press but is still
  // announced as a button. `disabledCanClick` leads past this, and the handler runs although the
  // face stays grey.
  if ((!onPress && !onPressIn) || (disabled && !disabledCanClick)) {
    return (
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={text}
        accessibilityState={{ disabled }}
        style={outerStyle}
      >
        <NButtonFace {...props} />
      </View>
    );
  }
  return (
    <Button noDisabled accessibilityLabel={text} style={outerStyle} onPress={onPress} onPressIn={onPressIn}>
      <NButtonFace {...props} />
    </Button>
  );
}

const styles = StyleSheet.create({
  inner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    overflow: 'hidden',
  },
  bordered: { borderWidth: 1 },
  text: { fontSize: 17, fontWeight: '600', color: '#fff' },
  borderedText: { color: ACCENT },
  small: { minWidth: 60, height: 30 },
  smallText: { fontSize: 13 },
});
