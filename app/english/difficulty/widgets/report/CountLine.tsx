/*
 * Shows a number of practices in large figures with a small unit behind it, alone or in a white
 * line with a label.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { REPORT_ACCENT, REPORT_COLOR } from './reportLook';

interface CountProps {
  /**
   * Printed as it comes, so an empty string, the default in the share controllers, leaves the unit
   * standing alone.
   */
  count: number | string;
  color?: string;
}

/** So many times. */
export const Count = ({ count, color = REPORT_ACCENT }: CountProps) => (
  <Text noFit numberOfLines={1} style={[styles.count, { color }]}>
    {count}
    <Text noFit style={styles.unit}>
      次
    </Text>
  </Text>
);

/** How often the child has practised. */
export const CountLine = ({ count }: CountProps) => (
  <View style={styles.line}>
    <Text noFit style={styles.label}>
      累计练习
    </Text>
    <Count count={count} />
  </View>
);

/**
 * The unit is nested in the count's Text, so both share one line despite sizes 36 and 12.
 */
const styles = StyleSheet.create({
  line: {
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 20,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: '#FFF',
  },
  label: { fontSize: 12, color: REPORT_COLOR },
  count: { fontSize: 36, lineHeight: 46 },
  unit: { fontSize: 12 },
});
