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
    minHeight: 44,
    marginBottom: 16,
    paddingVertical: 11,
    paddingHorizontal: 20,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFD321',
  },
  text: { textAlign: 'center', fontSize: 15, lineHeight: 22, fontWeight: '600', color: '#26323F' },
});
