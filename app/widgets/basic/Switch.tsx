import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '@/framework/style/useReducedMotion';
import { callSafely } from '@/framework/utils/listeners';
import { uptime } from '@/framework/utils/uptime';
import { DOUBLE_TAP_MS } from './Button';
import { TouchArea } from './TouchArea';

interface SwitchProps {
  value: boolean;
  disabled?: boolean;
  /** What is switched, for those who can't see the row. */
  accessibilityLabel?: string;
  onValueChange?: (isOn: boolean) => void;
}

const KNOB = 24;
const WIDTH = 2 * KNOB;
const SLIDE_MS = 160;
const ON = '#FFB604';
const OFF = '#DAE0E6';

/** The switch as it looks, for a row that takes the presses. */
export function SwitchPicture({ value, disabled = false }: Pick<SwitchProps, 'value' | 'disabled'>) {
  const isCalm = useReducedMotion();
  const [position] = useState(() => new Animated.Value(value ? KNOB : 0));
  const shownValue = useRef(value);
  useEffect(() => {
    if (shownValue.current === value) return;
    shownValue.current = value;
    const toValue = value ? KNOB : 0;
    if (isCalm) position.setValue(toValue);
    else Animated.timing(position, { toValue, duration: SLIDE_MS, useNativeDriver: false }).start();
  }, [position, value, isCalm]);
  const color = value ? ON : OFF;
  return (
    <View style={[styles.track, { backgroundColor: color }, disabled && styles.disabled]}>
      <Animated.View style={[styles.knob, { borderColor: color, transform: [{ translateX: position }] }]} />
    </View>
  );
}

/**
 * On or off. It shows `value`; the screen decides whether a press changes it. A second one before that is to be seen asks
 * for nothing else.
 */
export function Switch({ value, disabled = false, accessibilityLabel, onValueChange }: SwitchProps) {
  const asked = useRef({ value, at: Number.NEGATIVE_INFINITY });
  const press = (): void => {
    const now = uptime();
    if (asked.current.value === !value && now - asked.current.at < DOUBLE_TAP_MS) return;
    asked.current = { value: !value, at: now };
    callSafely(() => onValueChange?.(!value));
  };
  return (
    <Pressable role="switch" aria-checked={value} aria-label={accessibilityLabel} disabled={disabled} onPress={press}>
      <TouchArea />
      <SwitchPicture value={value} disabled={disabled} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: { width: WIDTH, height: KNOB, borderRadius: KNOB / 2 },
  knob: { width: KNOB, height: KNOB, borderRadius: KNOB / 2, borderWidth: 2, backgroundColor: '#FFF' },
  disabled: { opacity: 0.5 },
});
