import { Pressable, StyleSheet, Text } from 'react-native';

/** One of some short choices beside each other on a page of the native host. */
export const HostChoice = ({ title, isOn, onPress }: { title: string; isOn?: boolean; onPress: () => void }) => (
  <Pressable accessibilityRole="button" style={[styles.choice, isOn && styles.on]} onPress={onPress}>
    <Text style={styles.text}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  choice: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '#fff',
  },
  on: { backgroundColor: '#FFD321' },
  text: { fontSize: 14, color: '#26323F' },
});
