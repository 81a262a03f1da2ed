import { Pressable, StyleSheet, Text } from 'react-native';

/** The button on a page of the native host that stands for what somebody does there. */
export function HostButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
      <Text style={styles.text}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 44,
    marginBottom: 16,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFB604',
  },
  text: { fontSize: 15, fontWeight: '600', color: '#fff' },
});
