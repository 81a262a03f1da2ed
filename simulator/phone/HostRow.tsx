import { Pressable, StyleSheet, Text } from 'react-native';

/** One of several things to choose on a page of the native host, or the way on from it. */
export const HostRow = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable accessibilityRole="button" style={styles.row} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.arrow}>›</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 54,
    marginBottom: 10,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderRadius: 14,
    backgroundColor: '#fff',
  },
  title: { flex: 1, fontSize: 16, lineHeight: 22, color: '#26323F' },
  arrow: { fontSize: 20, lineHeight: 22, color: '#B8C2CC' },
});
