import { Pressable, StyleSheet, Text, View } from 'react-native';

/** For what happens around the app: on other phones, and on the device. */
export const SmallButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
    <View style={styles.pill}>
      <Text style={styles.text}>{title}</Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center' },
  pill: { paddingVertical: 7, paddingHorizontal: 14, borderRadius: 16, backgroundColor: '#fff' },
  text: { fontSize: 13, lineHeight: 18, color: '#596C80' },
});
