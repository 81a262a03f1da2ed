import { StyleSheet } from 'react-native';
import { Text } from '@/framework';

/** The end of a list on the sunny ground, where the usual grey can't be read. */
export const AllSeen = () => <Text style={styles.end}>已经到底啦～</Text>;

const styles = StyleSheet.create({
  end: { fontSize: 12, lineHeight: 50, textAlign: 'center', color: '#26323F99' },
});
