/*
 * Draws the free and the paid awards in two columns, with a row for each day and a timeline
 * between them. The rows arrive already grouped and in order, and are drawn as they come. A day
 * with awards in only one plan still gets both bands, so the columns run through. An empty view
 * over the paid column gives the guide something to point at, and a press on an award goes to the
 * parent.
 */
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import type { GuideTargets } from '@/widgets/flows/GuideTargets';
import type { AwardEntity } from '../../../records/AwardEntity';
import type { BothPlansRow } from '../../../records/AwardShowEntity';
import { AwardPlanHeader } from '../../../widgets/AwardPlanHeader';
import { AWARD_PLANS } from '../../../widgets/awardPlans';
import { AwardTiles } from './AwardTiles';
import { PAY_AWARDS } from './guideToPurchase';
import { TimelineNode } from './TimelineNode';

/**
 * The unit is put right behind the number, as in 3天 or 3次. A row without days shows the unit
 * alone.
 */
interface BothPlansProps {
  rows: readonly BothPlansRow[];
  /** What is counted: days or times. */
  unit: string;
  /**
   * Hands out the ref by which the guide finds the paid column under the name PAY_AWARDS.
   */
  targets: GuideTargets;
  onPressAward: (award: AwardEntity) => void;
}

/**
 * The header and the bands of a plan take their look from the same entry, so their colours match.
 */
const { free, pay } = AWARD_PLANS;

/** What those get who join free beside what those get who pay, with the days between them. */
export const AwardBothPlansList = ({ rows, unit, targets, onPressAward }: BothPlansProps) => (
  <View style={styles.list}>
    <View ref={targets.mark(PAY_AWARDS)} style={styles.guided} />
    <View style={styles.row}>
      <AwardPlanHeader look={free} style={styles.free} />
      <AwardPlanHeader look={pay} style={styles.pay} />
    </View>
    {rows.map(({ days, freeAwards, payAwards }, index) => (
      <View key={index} style={styles.row}>
        <View style={[styles.free, { backgroundColor: free.band }]}>
          <AwardTiles
            plan="free"
            columns={1}
            awards={freeAwards}
            style={styles.freeTiles}
            onPressAward={onPressAward}
          />
        </View>
        <View style={[styles.pay, { backgroundColor: pay.band }]}>
          <AwardTiles plan="pay" columns={2} awards={payAwards} style={styles.payTiles} onPressAward={onPressAward} />
        </View>
        {index < rows.length - 1 && <View style={styles.line} />}
        <TimelineNode
          label={`${days ?? ''}${unit}`}
          isFirst={index === 0}
          isLast={index === rows.length - 1}
          style={styles.node}
        />
      </View>
    ))}
  </View>
);

/**
 * Sets the free column's width, the left edge of the guided area and the place of the timeline, so
 * these move together.
 */
const FREE_WIDTH = G_PD_WIDTH(125);

/**
 * The guided area ends at 40% of the window's height, 320 of 800, however long the list is. The
 * timeline starts 21 to the left of the paid column and so lies over the border of the two.
 */
const styles = StyleSheet.create({
  list: { width: G_PD_WIDTH(345), borderRadius: ViewProps.CORNER, overflow: 'hidden' },
  guided: { position: 'absolute', top: 0, left: FREE_WIDTH, right: 0, bottom: 0, maxHeight: G_WIN_HEIGHT * 0.4 },
  row: { flexDirection: 'row' },
  free: { width: FREE_WIDTH },
  pay: { flex: 1 },
  freeTiles: { marginLeft: ViewProps.SPACE },
  payTiles: { alignSelf: 'flex-end', marginRight: ViewProps.SPACE },
  line: { position: 'absolute', left: 10, right: 10, bottom: 0, height: 1, backgroundColor: '#fff' },
  node: { position: 'absolute', top: 0, bottom: 0, left: FREE_WIDTH - 21 },
});
