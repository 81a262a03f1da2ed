/*
 * Lays out rows with a name on the left and a value on the right. StatsRows draws plain lists with
 * StatsLine, and callers that need switches, arrows or notes use StatsLine directly.
 */
import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { StatsRow } from '../../records/BatteryStatsEntity';

/**
 * Used for the row's style and for the height of the tab card in BatteryStatsInfomationHomeView,
 * so both change together.
 */
export const STATS_ROW_HEIGHT = 50;

interface StatsLineProps {
  name?: string;
  /** A text, or what stands in its place. */
  value?: ReactNode;
  /**
   * Colours a text value only; an element in its place keeps its own look.
   */
  valueColor?: ColorValue;
  showLine?: boolean;
  /** Stands under the row, over its line. */
  children?: ReactNode;
}

/** A name on the left and its value on the right. */
export function StatsLine({ name, value, valueColor = ViewProps.COLOR_BODY, showLine, children }: StatsLineProps) {
  // React Native allows bare text only inside a Text, so strings and numbers are wrapped, 0
  // included. Anything else is placed as it is.
  const isText = typeof value === 'string' || typeof value === 'number';
  return (
    <View style={showLine && styles.line}>
      <View style={styles.row}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {isText ? (
          <Text numberOfLines={2} style={[styles.value, { color: valueColor }]}>
            {value}
          </Text>
        ) : (
          value
        )}
      </View>
      {children}
    </View>
  );
}

export const StatsRows = ({ rows }: { rows: StatsRow[] }) =>
  rows.map(({ name, value, showLine }, index) => (
    <StatsLine key={index} name={name} value={value} showLine={showLine} />
  ));

const styles = StyleSheet.create({
  line: { borderBottomWidth: BORDER_SIZE_1, borderBottomColor: ViewProps.COLOR_SPLIT },
  row: { flexDirection: 'row', alignItems: 'center', height: STATS_ROW_HEIGHT },
  name: { flex: 1, marginRight: 12, fontSize: 15, color: ViewProps.COLOR_TITLE },
  value: { maxWidth: '60%', fontSize: 15, textAlign: 'right' },
});
