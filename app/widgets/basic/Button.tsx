/*
 * Wraps Pressable in a button that keeps its own disabled and pressed state and holds back quick
 * second taps. The caller's style is split: one part goes to the Pressable, the other to an inner
 * View, which also takes the opacity and colour of the current state. Both the `disabled` prop and
 * setDisabled write the same state, and a prop that is set wins again when the parent renders. The
 * times of taps are plain fields, since a change of them needs no drawing.
 */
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
import { callSafely } from '@/framework/utils/listeners';
import { uptime } from '@/framework/utils/uptime';
import { splitStyle } from './splitStyle';
import { SMALLEST_TOUCH_AREA, TouchArea } from './TouchArea';

export interface ButtonProps extends Omit<PressableProps, 'children' | 'style' | 'disabled' | 'onPress'> {
  children?: ReactNode;
  /** Place, size, layout, borders, background. */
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
  /** It belongs to the field that is written in: the keyboard stays. */
  keepsKeyboard?: boolean;
  onPress?: () => void;
}

interface ButtonState {
  disabled: boolean;
  isPressIn: boolean;
}

type MeasureCallback = (x: number, y: number, width: number, height: number) => void;

export const DOUBLE_TAP_MS = 400;
const DIMMED = 0.7;
/** Whether a thumb may miss it. Rows that name no width are wide. */
const isSmall = ({ width, height, minHeight }: ViewStyle): boolean =>
  Number(height ?? minHeight ?? 0) < SMALLEST_TOUCH_AREA || Number(width ?? SMALLEST_TOUCH_AREA) < SMALLEST_TOUCH_AREA;

/** The touch area of nearly everything that can be tapped. A second tap within 400 ms does nothing. */
export class Button extends Component<ButtonProps, ButtonState> {
  override state: ButtonState = { disabled: this.props.disabled ?? false, isPressIn: false };

  private readonly innerView = createRef<HostInstance>();
  /**
   * Lies infinitely far back, so the first tap passes whatever the clock says.
   */
  private lastTap = Number.NEGATIVE_INFINITY;
  private lastPressOut = Number.NEGATIVE_INFINITY;

  /** What the screen draws counts, but a change of the button's own state isn't that. */
  override componentDidUpdate(previous: ButtonProps, previousState: ButtonState): void {
    const { disabled } = this.props;
    // React keeps the same state object when only the parent has rendered, and makes a new one on
    // setState. Without this check, setDisabled(true) on a button with `disabled={false}` would be
    // undone at once.
    const isDrawnAnew = previousState === this.state || previous.disabled !== disabled;
    if (isDrawnAnew && disabled !== undefined && disabled !== null) this.setDisabled(disabled);
  }

  getIsDisabled(): boolean {
    return this.state.disabled;
  }

  setDisabled(disabled: boolean): void {
    // Lets go of the pressed look too, so a button disabled under the finger doesn't return
    // looking pressed. An equal value sets nothing, which keeps componentDidUpdate from going
    // round in circles.
    if (disabled !== this.state.disabled) this.setState({ disabled, isPressIn: false });
  }

  measure(callback: MeasureCallback): void {
    // Measures the inner View, not the Pressable. While nothing is mounted the callback isn't
    // called.
    this.innerView.current?.measure(callback);
  }

  measureInWindow(callback: MeasureCallback): void {
    this.innerView.current?.measureInWindow(callback);
  }

  /**
   * With `noDisabled` the state keeps its value but has no effect: getIsDisabled can be true for a
   * button that works.
   */
  private get isBlocked(): boolean {
    return this.state.disabled && !this.props.noDisabled;
  }

  private get preventsDoubleClick(): boolean {
    return this.props.preventDoubleClick ?? true;
  }

  private readonly handlePress = (): void => {
    const now = uptime();
    // A tap that is turned down leaves `lastTap` as it was, so it doesn't lengthen the wait: of
    // taps at 0, 300 and 450 ms, the first and the third count.
    if (this.preventsDoubleClick && now - this.lastTap < DOUBLE_TAP_MS) return;
    this.lastTap = now;
    callSafely(() => this.props.onPress?.());
  };

  private readonly handlePressIn = (event: GestureResponderEvent): void => {
    // Happens as the finger comes down, so the keyboard goes even if no tap follows.
    if (!this.props.keepsKeyboard) Keyboard.dismiss();
    this.setState({ isPressIn: true });
    this.props.onPressIn?.(event);
  };

  private readonly handlePressOut = (event: GestureResponderEvent): void => {
    this.setState({ isPressIn: false });
    // Unlike `lastTap`, this time moves on with every release: of releases at 0, 300 and 600 ms,
    // only the first is passed on. The pressed look ends in each case.
    const sinceLast = uptime() - this.lastPressOut;
    this.lastPressOut = uptime();
    if (!this.preventsDoubleClick || sinceLast >= DOUBLE_TAP_MS) this.props.onPressOut?.(event);
  };

  private get look(): ViewStyle {
    const { disabledOpacity, disableColor, pressInOpacity, pressInColor } = this.props;
    const withColor = (opacity: number, backgroundColor?: ColorValue): ViewStyle =>
      backgroundColor ? { opacity, backgroundColor } : { opacity };
    // Blocked goes before pressed. An opacity of 0 counts as not given and becomes 0.7, because of
    // the `||`.
    if (this.isBlocked) return withColor(disabledOpacity || DIMMED, disableColor);
    if (this.state.isPressIn) return withColor(pressInOpacity || DIMMED, pressInColor);
    return { opacity: 1 };
  }

  override render(): ReactNode {
    // The button's own props are taken out, so only what Pressable knows is spread onto it. The
    // order there matters: a caller's role or accessibility state replaces the default above the
    // spread, while the handlers below it can't be replaced.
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
      keepsKeyboard: _keepsKeyboard,
      ...touchProps
    } = this.props;
    // The extra touch area is judged by `place` alone, and is left out if the caller gives a
    // `hitSlop`.
    const { place, look } = splitStyle(style);
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityState={{ disabled: this.isBlocked }}
        {...touchProps}
        style={place}
        disabled={this.isBlocked}
        onPress={this.handlePress}
        onPressIn={this.handlePressIn}
        onPressOut={this.handlePressOut}
      >
        {!touchProps.hitSlop && isSmall(place) && <TouchArea />}
        <View ref={this.innerView} style={[styles.inner, look, this.look]}>
          {children}
        </View>
      </Pressable>
    );
  }
}

const styles = StyleSheet.create({
  // In browsers a quick second tap would mark the texts.
  inner: { flexGrow: 1, flexShrink: 1, overflow: 'hidden', userSelect: 'none' },
});
