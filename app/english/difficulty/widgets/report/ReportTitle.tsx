/*
 * Shows the heading of a report with the period below it, in one of two sizes.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';

interface ReportTitleProps {
  title: string;
  period: string;
  /** For a word; a sentence needs smaller letters. */
  isLarge?: boolean;
}

export const ReportTitle = ({ title, period, isLarge = false }: ReportTitleProps) => (
  <View style={styles.place}>
    <Text accessibilityRole="header" style={[styles.title, isLarge && styles.large]}>
      {title}
    </Text>
    <Text style={styles.period}>{period}</Text>
  </View>
);

/**
 * The large style comes later in the array and overrides size and weight; the line height of 47
 * stays for both.
 */
const styles = StyleSheet.create({
  place: { gap: 10 },
  title: { fontSize: 30, lineHeight: 47, fontWeight: '500', color: '#FFF' },
  large: { fontSize: 40, fontWeight: '600' },
  period: { fontSize: 14, lineHeight: 20, color: '#FFF' },
});
