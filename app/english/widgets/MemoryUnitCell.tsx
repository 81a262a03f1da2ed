/*
 * Draws the items of a record as columns of equal width, each with its name over its value and
 * unit. A title with a coloured dot can stand above them. For a screen reader each column is one
 * element that reads name, value and unit together.
 */
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { MemoryUnitEntity } from '../records/MemoryUnitEntity';

interface MemoryUnitCellProps {
  cell: MemoryUnitEntity;
  /**
   * Without it the dot is left out too, and `titleSignColor` has no effect.
   */
  title?: string;
  titleSignColor?: ColorValue;
  /**
   * Comes after the panel's own style, so a caller can replace the ground, as `KnowledgeTypes`
   * does with its tints.
   */
  style?: StyleProp<ViewStyle>;
}

/** Figures side by side, on a ground of their own. */
export const MemoryUnitCell = ({ cell, title, titleSignColor, style }: MemoryUnitCellProps) => (
  <View style={[styles.panel, style]}>
    {title ? (
      <View style={styles.titleLine}>
        <View style={[styles.sign, { backgroundColor: titleSignColor }]} />
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </View>
    ) : null}
    <View style={styles.figures}>
      {cell.items.map(({ name, value, unit }, index) => (
        <View key={index} accessible accessibilityLabel={`${name} ${value}${unit}`} style={styles.figure}>
          <Text numberOfLines={1} style={ViewProps.TEXT_SMALL}>
            {name}
          </Text>
          <Text noFit numberOfLines={1} style={styles.value}>
            {value}
            <Text noFit style={styles.unit}>
              {unit}
            </Text>
          </Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * Each figure takes an equal share, however long its texts are: in a panel 320 wide, the padding
 * leaves 300, and three figures get 100 each. The unit is nested in the text of the value, so both
 * share one line and are cut off together when it is too long.
 */
const styles = StyleSheet.create({
  panel: {
    gap: 10,
    paddingVertical: ViewProps.SPACE,
    paddingHorizontal: 10,
    borderRadius: ViewProps.CORNER_SMALL,
    backgroundColor: ViewProps.COLOR_LETTER_DATABG,
  },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  sign: { width: 8, height: 8, borderRadius: 4 },
  title: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center', gap: 4 },
  value: { fontSize: 22, lineHeight: 30, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  unit: { fontSize: 12, fontWeight: 'normal', color: ViewProps.COLOR_BODY_MINOR },
});
