import { createContext, type ReactNode, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { type HostInstance, Keyboard, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaFrameContext } from 'react-native-safe-area-context';

interface KeyboardAreaProps {
  style?: StyleProp<ViewStyle>;
  /** The area is one scroll view, which an iPhone moves out of the keyboard's way by itself. */
  isScrolled?: boolean;
  children: ReactNode;
}

const IS_IPHONE = Platform.OS === 'ios';
/** An iPhone tells of it beforehand, so that both move together. */
export const [KEYBOARD_SHOWS, KEYBOARD_HIDES] = IS_IPHONE
  ? (['keyboardWillShow', 'keyboardWillHide'] as const)
  : (['keyboardDidShow', 'keyboardDidHide'] as const);

const KeyboardIsBelow = createContext(false);

/** An area that gives way to the keyboard, whether the phone makes the whole window lower for it or not. */
export function KeyboardArea({ style, isScrolled = false, children }: KeyboardAreaProps) {
  const area = useRef<HostInstance>(null);
  const keyboardTop = useRef((Keyboard.isVisible() && Keyboard.metrics()?.screenY) || Number.POSITIVE_INFINITY);
  const [covered, setCovered] = useState(0);
  const isLeftToPhone = isScrolled && IS_IPHONE;
  // The keyboard's place is told from the screen's top; an Android host may begin its container below the status bar.
  const containerTop = useContext(SafeAreaFrameContext)?.y ?? 0;

  const fit = useCallback((): void => {
    area.current?.measure((_x, _y, _width, height, _left, top) =>
      setCovered(Math.max(0, containerTop + top + height - keyboardTop.current)),
    );
  }, [containerTop]);

  useEffect(() => {
    if (isLeftToPhone) return undefined;
    const subscriptions = [
      Keyboard.addListener(KEYBOARD_SHOWS, (event) => {
        // With calmer transitions an iPhone may tell of a keyboard that is nowhere.
        keyboardTop.current = event.endCoordinates.screenY || Number.POSITIVE_INFINITY;
        Keyboard.scheduleLayoutAnimation(event);
        fit();
      }),
      Keyboard.addListener(KEYBOARD_HIDES, (event) => {
        keyboardTop.current = Number.POSITIVE_INFINITY;
        if (event) Keyboard.scheduleLayoutAnimation(event);
        setCovered(0);
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [isLeftToPhone, fit]);

  if (isLeftToPhone) return children;
  return (
    <View ref={area} collapsable={false} style={[style, styles.area]} onLayout={fit}>
      <KeyboardIsBelow value={covered > 0}>
        <View style={[styles.free, { marginBottom: covered }]}>{children}</View>
      </KeyboardIsBelow>
    </View>
  );
}

/** Keeps a bar above the strip where the phone takes the swipes, as long as no keyboard lies there. */
export const HomeLineRoom = () =>
  !useContext(KeyboardIsBelow) && <View style={{ height: G_IOS_IPHONEX_MARGIN_BOTTOM }} />;

const styles = StyleSheet.create({
  area: { maxHeight: '100%', pointerEvents: 'box-none' },
  free: { flex: 1, pointerEvents: 'box-none' },
});
