/*
 * Stacks the children it is given inside a padded card, 15 apart, and adds no behaviour of its
 * own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/widgets/basic/Card';

/** A card of `EdifySettingRow`s. */
export const SettingsCard = ({ children }: { children: ReactNode }) => (
  <Card isPadded>
    <View style={styles.rows}>{children}</View>
  </Card>
);

const styles = StyleSheet.create({ rows: { gap: 15 } });
