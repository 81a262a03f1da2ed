/*
 * Draws what the phone itself puts over the app: the bar with the clock, another app in its place,
 * toasts, the waiting box and dialogs. Each piece but the status bar reads its own field of the
 * shared phone screen and draws nothing while that field is empty. The toast and the dialog also
 * write back: both clear their field through `phone.change`, which redraws everyone who reads the
 * screen.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { usePhoneScreen, useSimulator } from './SimulatorContext';

/**
 * How long a toast stays, in milliseconds, counted from the moment it is drawn.
 */
const TOAST_MS = 2000;
/**
 * The height used when the host reports no top bar.
 */
const IPHONE_STATUS_BAR = 44;

/**
 * `toTimeString` begins with the hours, minutes and seconds, so "09:05:30 GMT…" becomes "09:05".
 */
const readClock = () => new Date().toTimeString().slice(0, 5);

function useClock(): string {
  // The function itself is passed, not its result, so React reads the clock for the first render
  // only.
  const [time, setTime] = useState(readClock);
  useEffect(() => {
    // Looking every ten seconds keeps the shown minute at most about ten seconds behind.
    const timer = setInterval(() => setTime(readClock()), 10_000);
    // Without this the timer would go on after the status bar is gone.
    return () => clearInterval(timer);
  }, []);
  return time;
}

export function StatusBar() {
  // `||` and not `??`: a height of 0 also falls back to 44, so the bar never collapses.
  const height = useSimulator().host.phone.screen.bars.top || IPHONE_STATUS_BAR;
  return (
    <View pointerEvents="none" aria-hidden style={[styles.statusBar, { height }]}>
      <Text style={styles.clock}>{useClock()}</Text>
      <View style={styles.battery}>
        <View style={styles.charge} />
      </View>
    </View>
  );
}

/** It covers the app, of which nothing is seen. */
export function OtherApp() {
  const { otherApp } = usePhoneScreen();
  // Only null shows the app again. An empty name would still cover it.
  if (otherApp === null) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.center, styles.otherApp]}>
      <Text style={styles.dialogTitle}>{otherApp}</Text>
    </View>
  );
}

export function Toast() {
  const { phone } = useSimulator();
  const { toast } = usePhoneScreen();
  // The effect depends on the toast object, not on its text. The same text shown again is a new
  // object and gets its full two seconds, while a change of other fields keeps the object and
  // leaves the timer running.
  useEffect(() => {
    if (!toast) return undefined;
    const timer = setTimeout(() => phone.change({ toast: null }), TOAST_MS);
    // Stops the timer of the toast before, which would otherwise take the new one away too early:
    // a toast that follows after 1500 ms would vanish after 500.
    return () => clearTimeout(timer);
  }, [phone, toast]);
  if (!toast) return null;
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.center]}>
      <View accessibilityLiveRegion="polite" style={styles.toast}>
        <Text style={styles.toastText}>{toast.text}</Text>
      </View>
    </View>
  );
}

export function WaitBox() {
  const { wait } = usePhoneScreen();
  // Null means no box, while an empty string is a box with the spinner alone. Hence the test for
  // null here and the one for text below.
  if (wait === null) return null;
  return (
    <View accessibilityLabel="请稍候" style={[StyleSheet.absoluteFill, styles.center]}>
      <View style={styles.wait}>
        <ActivityIndicator color="#fff" size="large" />
        {wait ? <Text style={[styles.toastText, styles.waitText]}>{wait}</Text> : null}
      </View>
    </View>
  );
}

export function DialogBox() {
  const { phone } = useSimulator();
  const { dialog } = usePhoneScreen();
  if (!dialog) return null;
  // More than two don't fit beside each other.
  const isColumn = dialog.buttons.length > 2;
  // Only a column moves its cancel button, found by this exact title. Two buttons beside each
  // other keep the order they were given in.
  const isWayOut = ({ title }: (typeof dialog.buttons)[number]) => isColumn && title === '取消';
  // Two filters keep the order of the rest: 取消, A, B becomes A, B, 取消.
  const buttons = [...dialog.buttons.filter((button) => !isWayOut(button)), ...dialog.buttons.filter(isWayOut)];
  return (
    <View style={[StyleSheet.absoluteFill, styles.center, styles.dim]}>
      <View accessibilityViewIsModal style={styles.dialog}>
        <Text style={styles.dialogTitle}>{dialog.title}</Text>
        <Text style={styles.dialogMessage}>{dialog.message}</Text>
        <View style={[styles.buttons, isColumn && styles.column]}>
          {buttons.map(({ title, onPress }, index) => (
            <Pressable
              key={title}
              accessibilityRole="button"
              style={[
                isColumn ? styles.row : styles.button,
                index > 0 && (isColumn ? styles.lineAbove : styles.lineBefore),
              ]}
              onPress={() => {
                // The dialog goes first, because `onPress` may open the next one at once. In the
                // other order this line would wipe out the new dialog.
                phone.change({ dialog: null });
                // A button without a handler only closes the dialog.
                onPress?.();
              }}
            >
              <Text style={styles.buttonText}>{title}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  statusBar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingHorizontal: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  clock: { fontSize: 15, fontWeight: '600', color: '#26323F' },
  battery: { width: 24, height: 12, padding: 1.5, borderWidth: 1, borderRadius: 4, borderColor: '#26323F' },
  charge: { width: '75%', height: '100%', borderRadius: 2, backgroundColor: '#26323F' },
  center: { alignItems: 'center', justifyContent: 'center' },
  otherApp: { backgroundColor: '#F2F4F7' },
  toast: {
    maxWidth: '78%',
    paddingVertical: 11,
    paddingHorizontal: 18,
    borderRadius: 10,
    backgroundColor: '#26323FE6',
  },
  toastText: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#fff' },
  wait: {
    minWidth: 104,
    minHeight: 104,
    padding: 20,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#26323FD9',
  },
  waitText: { marginTop: 12 },
  dim: { backgroundColor: '#00000066' },
  dialog: { width: 280, borderRadius: 14, overflow: 'hidden', backgroundColor: '#fff' },
  dialogTitle: { marginTop: 22, textAlign: 'center', fontSize: 17, fontWeight: '600', color: '#26323F' },
  dialogMessage: {
    marginVertical: 14,
    marginHorizontal: 20,
    textAlign: 'center',
    fontSize: 14,
    lineHeight: 21,
    color: '#596C80',
  },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#E6EBF0' },
  column: { flexDirection: 'column' },
  button: { flex: 1, minHeight: 48, paddingVertical: 12, paddingHorizontal: 8, justifyContent: 'center' },
  row: { minHeight: 48, paddingVertical: 12, paddingHorizontal: 16, justifyContent: 'center' },
  lineBefore: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: '#E6EBF0' },
  lineAbove: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#E6EBF0' },
  buttonText: { textAlign: 'center', fontSize: 16, lineHeight: 22, fontWeight: '600', color: '#E07B00' },
});
