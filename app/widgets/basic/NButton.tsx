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
  linearColors?: readonly [ColorValue, ColorValue, ...ColorValue[]];
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  leftImage?: ReactNode;
  rightImage?: ReactNode;
  renderContent?: () => ReactNode;
}

const ENABLED = ['#FFCC1A', '#FFC614', '#FFBF0D', '#FFB806', '#FFA200'] as const;
const DISABLED = ['#D3DAE1', '#CCD4DB', '#C5CED6', '#BFC8D1', '#ACB5BF'] as const;
const ACCENT = '#FFB604';

/** The app's pill button. */
export function NButton(props: NButtonProps) {
  const { text, onPress, onPressIn, disabled = false, disabledCanClick = false, isBordered = false, isSmall } = props;
  const style: ViewStyle = StyleSheet.flatten([isSmall && styles.small, props.style]) ?? {};
  const height = typeof style.height === 'number' ? style.height : 48;
  const borderColor = style.borderColor || ACCENT;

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
  const innerStyle = [styles.inner, { height, borderRadius: height / 2, borderColor }, props.containerStyle];
  const inner = isBordered ? (
    <View style={[innerStyle, styles.bordered]}>{content}</View>
  ) : (
    <LinearGradient colors={props.linearColors ?? (disabled ? DISABLED : ENABLED)} style={innerStyle}>
      {content}
    </LinearGradient>
  );

  const outerStyle = [{ height, borderColor, borderRadius: height / 2 }, style];
  if ((!onPress && !onPressIn) || (disabled && !disabledCanClick)) {
    return (
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={text}
        accessibilityState={{ disabled }}
        style={outerStyle}
      >
        {inner}
      </View>
    );
  }
  return (
    <Button noDisabled accessibilityLabel={text} style={outerStyle} onPress={onPress} onPressIn={onPressIn}>
      {inner}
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
