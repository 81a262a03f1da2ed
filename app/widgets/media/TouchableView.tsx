import { type ReactNode, useRef } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

interface TouchableViewProps extends Pick<ViewProps, 'accessibilityLabel' | 'accessibilityHint'> {
  children?: ReactNode;
  /** How far the finger may go up, in points. */
  limitY: number;
  onPressLong: () => void;
  /** For each move; `isOut` tells whether the finger is further up than it may. */
  onMove?: (isOut: boolean) => void;
  onPressOut: (isOut: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shorter than the system's, since whoever presses speaks at once. */
const LONG_PRESS_MS = 200;
/** A browser would take the long press for the begin of a selection. */
const NOT_SELECTED = { userSelect: 'none' } as ViewStyle;

/**
 * The surface under a button that is held. A screen reader's double tap begins what a long press does, and the next one
 * ends it.
 */
export function TouchableView(props: TouchableViewProps) {
  const { children, limitY, onPressLong, onMove, onPressOut, style, ...texts } = props;
  const touch = useRef({ startY: 0, isHeld: false, timer: undefined as ReturnType<typeof setTimeout> | undefined });

  const isOut = ({ nativeEvent }: GestureResponderEvent): boolean => touch.current.startY - nativeEvent.pageY > limitY;
  const hold = (): void => {
    touch.current.isHeld = true;
    onPressLong();
  };
  const release = (isBeyond: boolean): void => {
    clearTimeout(touch.current.timer);
    if (!touch.current.isHeld) return;
    touch.current.isHeld = false;
    onPressOut(isBeyond);
  };
  const toggle = (): void => (touch.current.isHeld ? release(false) : hold());

  return (
    <View
      accessible
      accessibilityRole="button"
      // Android's screen reader asks for an action, an iPhone's only taps.
      accessibilityActions={[{ name: 'activate', label: texts.accessibilityLabel }]}
      onAccessibilityAction={toggle}
      onAccessibilityTap={toggle}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent }) => {
        touch.current.startY = nativeEvent.pageY;
        touch.current.timer = setTimeout(hold, LONG_PRESS_MS);
        // Nothing around it may scroll with the finger: Android asks only here.
        return true;
      }}
      onResponderMove={(event) => touch.current.isHeld && onMove?.(isOut(event))}
      onResponderRelease={(event) => release(isOut(event))}
      // A dialog of the system has taken the finger.
      onResponderTerminate={() => release(true)}
      style={[NOT_SELECTED, style]}
      {...texts}
    >
      {children}
    </View>
  );
}
