/*
 * Shows the kinds of knowledge twice: as rings that compare their weights, and as panels with
 * their figures. Both are drawn from one list, so a kind has the same colour in its ring and in
 * its panel.
 */
import { StyleSheet, View } from 'react-native';
import type { MemoryUnitEntity } from '../records/MemoryUnitEntity';
import { MemoryUnitCell } from './MemoryUnitCell';
import { ProgressRing } from './ProgressRing';
import { KNOWLEDGE_COLORS, weighKnowledge } from './weighKnowledge';

interface KnowledgeTypesProps {
  /**
   * The place in this list picks the colour, so another order gives other colours. Kinds beyond
   * the end of the palette take its first colour.
   */
  details: readonly MemoryUnitEntity[];
  hasRings?: boolean;
  ringSize: number;
  /** How strong the colours of the panels are, as the last two digits of a colour. */
  tint: '20' | '40';
}

/** What kinds of knowledge the child has learned lately. */
export function KnowledgeTypes({ details, hasRings = true, ringSize, tint }: KnowledgeTypesProps) {
  const types = details.map((unit, index) => ({
    unit,
    color: KNOWLEDGE_COLORS[index] ?? KNOWLEDGE_COLORS[0],
    weight: weighKnowledge(unit),
  }));
  // Each ring shows its weight as a part of this sum: weights of 2, 3 and 5 make it 10. It is 0
  // for an empty list, and then the rings are left out.
  const whole = types.reduce((sum, { weight }) => sum + weight, 0);
  return (
    <>
      {hasRings && whole > 0 && (
        <View style={styles.rings}>
          {types.map(({ unit, color, weight }, index) => (
            <View key={index} style={styles.ring}>
              <ProgressRing part={weight} whole={whole} color={color} size={ringSize} name={unit.typeTitle} />
            </View>
          ))}
        </View>
      )}
      <View style={styles.panels}>
        {types.map(({ unit, color }, index) => (
          <MemoryUnitCell
            key={index}
            cell={unit}
            title={unit.title}
            titleSignColor={color}
            style={{ backgroundColor: color + tint }}
          />
        ))}
      </View>
    </>
  );
}

/**
 * Three rings at 33.3% come to 99.9% and fit in one row; a fourth wraps into the next.
 */
const styles = StyleSheet.create({
  rings: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16, marginVertical: 10 },
  ring: { width: '33.3%', alignItems: 'center' },
  panels: { gap: 10, marginTop: 10 },
});
