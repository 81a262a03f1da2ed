import { Component, createRef, type ReactNode } from 'react';
import {
  type ColorValue,
  type GestureResponderEvent,
  type HostInstance,
  Keyboard,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

export interface ButtonProps extends Omit<PressableProps, 'children' | 'style' | 'disabled' | 'onPress'> {
  children?: ReactNode;
  /** The inner view: size, layout, borders, background. */
  style?: StyleProp<ViewStyle>;
  disabled?: boolean | null;
  /** Looks and works as if it were never disabled. */
  noDisabled?: boolean;
  disabledOpacity?: number;
  disableColor?: ColorValue;
  /** 1 gives no feedback. */
  pressInOpacity?: number;
  pressInColor?: ColorValue;
  preventDoubleClick?: boolean;
  onPress?: () => void;
}

interface ButtonState {
  disabled: boolean;
  isPressIn: boolean;
}

type MeasureCallback = (x: number, y: number, width: number, height: number) => void;

const DOUBLE_TAP_MS = 400;
const DIMMED = 0.7;
/** Small buttons take touches beside them, up to an area that a thumb can hit. */
const SMALLEST_TOUCH_AREA = 40;

function touchMargin({ width, height }: ViewStyle): PressableProps['hitSlop'] {
  const missing = (size: unknown) => (typeof size === 'number' ? Math.max(0, (SMALLEST_TOUCH_AREA - size) / 2) : 0);
  const horizontal = missing(width);
  const vertical = missing(height);
  if (!horizontal && !vertical) return undefined;
  return { left: horizontal, right: horizontal, top: vertical, bottom: vertical };
}

/** The touch area of nearly everything that can be tapped. A second tap within 400 ms does nothing. */
export class Button extends Component<ButtonProps, ButtonState> {
  override state: ButtonState = { disabled: this.props.disabled ?? false, isPressIn: false };

  private readonly innerView = createRef<HostInstance>();
  private lastTap = Number.NEGATIVE_INFINITY;
  private lastPressOut = Number.NEGATIVE_INFINITY;

  override componentDidUpdate(previous: ButtonProps): void {
    const { disabled } = this.props;
    if (previous !== this.props && disabled !== undefined && disabled !== null) this.setDisabled(disabled);
  }

  getIsDisabled(): boolean {
    return this.state.disabled;
  }

  setDisabled(disabled: boolean): void {
    if (disabled !== this.state.disabled) this.setState({ disabled, isPressIn: false });
  }

  measure(callback: MeasureCallback): void {
    this.innerView.current?.measure(callback);
  }

  measureInWindow(callback: MeasureCallback): void {
    this.innerView.current?.measureInWindow(callback);
  }

  private get isBlocked(): boolean {
    return this.state.disabled && !this.props.noDisabled;
  }

  private get preventsDoubleClick(): boolean {
    return this.props.preventDoubleClick ?? true;
  }

  private readonly handlePress = (): void => {
    const now = Date.now();
    if (this.preventsDoubleClick && now - this.lastTap < DOUBLE_TAP_MS) return;
    this.lastTap = now;
    this.props.onPress?.();
  };

  private readonly handlePressIn = (event: GestureResponderEvent): void => {
    Keyboard.dismiss();
    this.setState({ isPressIn: true });
    this.props.onPressIn?.(event);
  };

  private readonly handlePressOut = (event: GestureResponderEvent): void => {
    this.setState({ isPressIn: false });
    const sinceLast = Date.now() - this.lastPressOut;
    this.lastPressOut = Date.now();
    if (!this.preventsDoubleClick || sinceLast >= DOUBLE_TAP_MS) this.props.onPressOut?.(event);
  };

  private get look(): ViewStyle {
    const { disabledOpacity, disableColor, pressInOpacity, pressInColor } = this.props;
    const withColor = (opacity: number, backgroundColor?: ColorValue): ViewStyle =>
      backgroundColor ? { opacity, backgroundColor } : { opacity };
    if (this.isBlocked) return withColor(disabledOpacity || DIMMED, disableColor);
    if (this.state.isPressIn) return withColor(pressInOpacity || DIMMED, pressInColor);
    return { opacity: 1 };
  }

  override render(): ReactNode {
    const {
      children,
      style,
      disabled: _disabled,
      noDisabled: _noDisabled,
      disabledOpacity: _disabledOpacity,
      disableColor: _disableColor,
      pressInOpacity: _pressInOpacity,
      pressInColor: _pressInColor,
      preventDoubleClick: _preventDoubleClick,
      ...touchProps
    } = this.props;
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityState={{ disabled: this.isBlocked }}
        hitSlop={touchMargin(StyleSheet.flatten(style) ?? {})}
        {...touchProps}
        disabled={this.isBlocked}
        onPress={this.handlePress}
        onPressIn={this.handlePressIn}
        onPressOut={this.handlePressOut}
      >
        <View ref={this.innerView} style={[styles.inner, style, this.look]}>
          {children}
        </View>
      </Pressable>
    );
  }
}

const styles = StyleSheet.create({
  // In browsers a quick second tap would mark the texts.
  inner: { overflow: 'hidden', userSelect: 'none' },
});
