/*
 * Draws a day as a heading between two dashed rules, and nothing for an empty day, so readings
 * without one get no empty line.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Dotted } from '@/widgets/common/Dotted';

/**
 * Both rules have flex 1 and share equally what the day leaves, which keeps it centred.
 */
const Rule = () => <Dotted autoFlex color="#FFF" unitWidth={6} style={styles.rule} />;

/** Stands between two dashed lines, over what the child has read on that day. */
export const ReportDay = ({ day }: { day: string }) =>
  day ? (
    <View style={styles.line}>
      <Rule />
      <Text noFit numberOfLines={1} style={styles.day}>
        {day}
      </Text>
      <Rule />
    </View>
  ) : null;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 15, paddingHorizontal: 15 },
  rule: { flex: 1, height: 1, overflow: 'hidden' },
  day: { fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: '#FFF' },
});
