import { type ComponentType, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  initialWindowMetrics,
  type Metrics,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import type { EntryProps } from '../Host';
import { phoneScreen } from './phoneScreen';

const { bars } = phoneScreen;

/** What the next container begins with; without it, it draws nothing until it has been measured. */
let known: Metrics | null = initialWindowMetrics && {
  insets: { ...bars, left: 0, right: 0 },
  frame: { x: 0, y: 0, ...phoneScreen.getWindowSize() },
};

function Place({ root: Root, entry }: { root: ComponentType<EntryProps>; entry: EntryProps }) {
  const insets = useSafeAreaInsets();
  const frame = useSafeAreaFrame();
  useEffect(() => {
    known = { insets, frame };
  }, [insets, frame]);
  const top = insets.top - bars.top;
  const bottom = insets.bottom - bars.bottom;
  const size = { width: frame.width, height: frame.height - top - bottom };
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
