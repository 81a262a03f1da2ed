/*
 * Lays out knowledge points as rounded chips that wrap onto further rows. A chip is at most as
 * wide as its row, so long content breaks inside it. The list may be empty and then leaves an
 * empty row.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { KnowledgePoint } from '../records/KnowledgePoint';

/** What there is to learn, in as many lines as it needs. */
export const KnowledgeChips = ({ points }: { points: readonly KnowledgePoint[] }) => (
  <View style={styles.chips}>
    {points.map(({ content }, index) => (
      <Text key={index} style={styles.chip}>
        {content}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: ViewProps.SPACE },
  chip: {
    ...ViewProps.TEXT_BODY,
    maxWidth: '100%',
    paddingVertical: 5,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: ViewProps.BG_COLOR_2,
    overflow: 'hidden',
  },
});
