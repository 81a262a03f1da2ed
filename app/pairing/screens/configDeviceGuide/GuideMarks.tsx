/*
 * Draws a column of dots over the guide's picture, one for each step, with the open one filled;
 * touches pass through it.
 */
import { StyleSheet, View } from 'react-native';

/** Shows which of the steps is open. */
export function GuideMarks({ count, currentIndex }: { count: number; currentIndex: number }) {
  // A single step leaves nothing to choose between, and an empty list nothing to mark.
  if (count < 2) return null;
  return (
    <View pointerEvents="none" style={styles.marks}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[styles.mark, index === currentIndex && styles.current]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  marks: { position: 'absolute', left: 10, top: 0, bottom: 0, justifyContent: 'center', gap: 6 },
  mark: { width: 12, height: 12, borderRadius: 6, borderWidth: 3, borderColor: '#FFA80080', backgroundColor: '#fff' },
  current: { borderColor: '#FFA800', backgroundColor: '#FFA800' },
});
