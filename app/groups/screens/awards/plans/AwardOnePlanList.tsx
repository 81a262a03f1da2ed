/*
 * Draws the awards of a single plan as a timeline on the left and a coloured band of tiles on the
 * right, one row for each day. The rows are drawn in the order given. Whether the plan is free or
 * paid changes only the look and the kind of tiles. Without rows just the header is left.
 */
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import type { AwardEntity } from '../../../records/AwardEntity';
import type { OnePlanRow } from '../../../records/AwardShowEntity';
import { AwardPlanHeader } from '../../../widgets/AwardPlanHeader';
import { AWARD_PLANS } from '../../../widgets/awardPlans';
import { AwardTiles } from './AwardTiles';
import { TimelineNode } from './TimelineNode';

/**
 * Rows here have one list of awards each, unlike those that set two plans side by side.
 */
interface OnePlanProps {
  rows: readonly OnePlanRow[];
  /** What is counted: days or times. */
  unit: string;
  isFree: boolean;
  onPressAward: (award: AwardEntity) => void;
}

/** What there is to get where all join in the same way, with the days beside it. */
export function AwardOnePlanList({ rows, unit, isFree, onPressAward }: OnePlanProps) {
  // One key for both the look and the tiles, so that header, band and tiles can't belong to
  // different plans.
  const plan = isFree ? 'free' : 'pay';
  const look = AWARD_PLANS[plan];
  return (
    <View>
      <AwardPlanHeader look={look} style={styles.header} />
      {rows.map(({ days, awards }, index) => {
        // The last row closes the band with round corners and has no dividing line. A single row
        // is first and last at once.
        const isLast = index === rows.length - 1;
        return (
          <View key={index} style={styles.row}>
            <TimelineNode label={`${days ?? ''}${unit}`} isFirst={index === 0} isLast={isLast} style={styles.node} />
            <View style={[styles.band, { backgroundColor: look.band }, isLast && styles.lastBand]}>
              <AwardTiles plan={plan} columns={2} awards={awards} onPressAward={onPressAward} />
              {!isLast && <View style={styles.line} />}
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * Used for the timeline and again as the header's left margin, which keeps the header exactly
 * above the band.
 */
const NODE_WIDTH = G_PD_WIDTH(75);

/**
 * Header and band have the same width of 260. The header rounds the upper corners and the last
 * band the lower ones, so together they look like one card.
 */
const styles = StyleSheet.create({
  header: {
    width: G_PD_WIDTH(260),
    marginLeft: NODE_WIDTH,
    borderTopLeftRadius: ViewProps.CORNER,
    borderTopRightRadius: ViewProps.CORNER,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row' },
  node: { width: NODE_WIDTH },
  band: { width: G_PD_WIDTH(260), alignItems: 'center' },
  lastBand: { borderBottomLeftRadius: ViewProps.CORNER, borderBottomRightRadius: ViewProps.CORNER },
  line: { position: 'absolute', left: 10, right: 10, bottom: 0, height: 1, backgroundColor: '#fff' },
});
