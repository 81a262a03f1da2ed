import { type ComponentType, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  initialWindowMetrics,
  type Metrics,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { readParams } from '../../entry/readParams';
import type { EntryProps } from '../Host';
import type { ScreenSize } from '../PhoneServices';
import { phoneScreen } from './phoneScreen';

const { bars } = phoneScreen;

/** What the next container begins with; without it, it draws nothing until it has been measured. */
let known: Metrics | null = initialWindowMetrics && {
  insets: { ...bars, left: 0, right: 0 },
  frame: { x: 0, y: 0, ...phoneScreen.getWindowSize() },
};

/** What the host says of the container's size holds until the phone is turned or unfolded. Without it, it is measured. */
function useContainerSize(told: unknown): ScreenSize {
  const frame = useSafeAreaFrame();
  const { size: hostSize } = readParams({ size: told }) as { size?: ScreenSize };
  const [measured, setMeasured] = useState(frame);
  const [size, setSize] = useState(hostSize ?? frame);
  if (frame !== measured) {
    setMeasured(frame);
    const isTurned = Math.abs(frame.width - size.width) > 1;
    // A keyboard makes it lower for a while.
    const isWhole = frame.height > size.height || !Keyboard.isVisible();
    if (isTurned || (!hostSize && isWhole)) setSize(frame);
  }
  return size;
}

function Place({ root: Root, entry }: { root: ComponentType<EntryProps>; entry: EntryProps }) {
  const insets = useSafeAreaInsets();
  const frame = useSafeAreaFrame();
  const container = useContainerSize(entry.routeParams?.size);
  useEffect(() => {
    // The next container may well be as high as the last page, and not as low as a tab of the host.
    const isLower = frame.width === known?.frame.width && frame.height < known.frame.height;
    if (!isLower) known = { insets, frame };
  }, [insets, frame]);
  const top = insets.top - bars.top;
  const bottom = insets.bottom - bars.bottom;
  const size = { width: container.width, height: container.height - top - bottom };
  return (
    <View style={[styles.place, { top, bottom }]}>
      <Root {...entry} routeParams={{ ...entry.routeParams, size }} />
    </View>
  );
}

/**
 * Pages leave as much room for Android's bars as was known when the app started. That can be wrong: nothing was known
 * yet, or the host itself keeps this container clear of them. The page is then drawn as much lower or higher.
 */
export const clearOfBars =
  (root: ComponentType<EntryProps>): ComponentType<EntryProps> =>
  (entry) => (
    <SafeAreaProvider initialMetrics={known}>
      <Place root={root} entry={entry} />
    </SafeAreaProvider>
  );

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0 },
});
