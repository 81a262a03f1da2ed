/*
 * Shades the phone except for a hole at the frame of the guide's first step. Progress lives in the
 * phone's state, not here: a tap in the hole or on the hint writes the guide back without that
 * step, and the new state draws the next one.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { usePhoneScreen, useSimulator } from './SimulatorContext';

const SHADE = '#000000B3';

/** One step of a novice guide: everything is dark but what the user shall tap. */
export function GuideOverlay() {
  const { phone } = useSimulator();
  const { guide } = usePhoneScreen();
  const [step, ...others] = guide?.steps ?? [];
  if (!guide || !step) return null;
  const { x, y, width, height } = step.frame;
  const isAbove = step.imagePosition === 'top';

  const goOn = () => {
    // Steps [a, b] become [b], then the guide becomes null. onDone comes last, so that a guide it
    // might start isn't wiped out by this change.
    phone.change({ guide: others.length > 0 ? { ...guide, steps: others } : null });
    if (others.length === 0) guide.onDone();
  };
  // A frame at x 20, y 100, 80 wide and 40 high leaves a shade 100 high above it and 20 wide at
  // its left; flex fills the rest. The hint's top is then 156, or 50 if it stands above.
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={[styles.shade, { height: Math.max(0, y) }]} />
      <View style={{ flexDirection: 'row', height }}>
        <View style={[styles.shade, { width: Math.max(0, x) }]} />
        <Pressable accessibilityRole="button" accessibilityLabel="点这里继续" style={{ width }} onPress={goOn} />
        <View style={[styles.shade, styles.rest]} />
      </View>
      <View style={[styles.shade, styles.rest]} />
      <Pressable
        accessibilityRole="button"
        style={[styles.hint, isAbove ? { top: Math.max(50, y - 60) } : { top: y + height + 16 }]}
        onPress={goOn}
      >
        <Text style={styles.hintText}>{isAbove ? '点这里 ↓' : '点这里 ↑'}</Text>
      </Pressable>
      {step.closePosition !== 'hidden' && (
        <Pressable accessibilityRole="button" style={styles.close} onPress={guide.onSkip}>
          <Text style={styles.closeText}>跳过</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  shade: { backgroundColor: SHADE },
  rest: { flex: 1 },
  hint: {
    position: 'absolute',
    alignSelf: 'center',
    height: 44,
    paddingHorizontal: 22,
    borderRadius: 22,
    justifyContent: 'center',
    backgroundColor: '#FFD321',
  },
  hintText: { fontSize: 16, fontWeight: '600', color: '#26323F' },
  close: { position: 'absolute', right: 16, bottom: 36, height: 44, justifyContent: 'center', paddingHorizontal: 16 },
  closeText: { fontSize: 15, color: '#fff' },
});
