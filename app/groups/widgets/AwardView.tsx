/*
 * Shows a group's awards in a row that scrolls sideways, in one of two forms. With
 * joinAwardEntity, each award has its state or a button to claim it; without, the awards on offer
 * stand under the header of their plan. Presses travel up through the two handlers, which are
 * passed on unchanged.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { NButton } from '@/widgets/basic/NButton';
import { ScrollRow } from '@/widgets/lists/ScrollRow';
import { type AwardEntity, type AwardPlanEntity, type JoinedAwardEntity, RECEIVING } from '../records/AwardEntity';
import { awardState } from '../rules/awardState';
import { AwardImage } from './AwardImage';
import { AwardPicture } from './AwardPicture';
import { AwardPlanHeader } from './AwardPlanHeader';
import { AWARD_PLANS } from './awardPlans';

type OnPress = (award: AwardEntity) => void;

interface AwardViewProps {
  /** "FREE" or "PAY". */
  type: string;
  /** What a group offers to those who join so. */
  awardEntity?: AwardPlanEntity;
  /** Or how far a child has come that has joined. */
  joinAwardEntity?: JoinedAwardEntity;
  /**
   * Needed only for claiming. Without it the claim button still appears, but its press does
   * nothing.
   */
  onPressItem?: OnPress;
  onPressAwardImage: OnPress;
}

/**
 * Serves as both the column's width and the picture's size, so an award fills its column exactly.
 */
const AWARD_WIDTH = G_PD_WIDTH(80);

/** One that can be claimed has a button; the others tell what is missing. */
function JoinedAward({ award, onPressItem, onPressAwardImage }: Omit<AwardViewProps, 'type'> & { award: AwardEntity }) {
  return (
    <View style={styles.award}>
      <AwardPicture award={award} size={AWARD_WIDTH} onPress={() => onPressAwardImage(award)} />
      {award.status === RECEIVING ? (
        <NButton isSmall text="领取" style={styles.claim} onPress={() => onPressItem?.(award)} />
      ) : (
        <Text noFit numberOfLines={1} style={[ViewProps.TEXT_SMALL, styles.state]}>
          {awardState(award).detail}
        </Text>
      )}
    </View>
  );
}

/** The awards of a group side by side. */
export function AwardView({ type, awardEntity, joinAwardEntity, ...handlers }: AwardViewProps) {
  // Without joinAwardEntity the comparison is undefined === 0, which is false, so only a child who
  // has joined a group without awards gets this note.
  if (joinAwardEntity?.awards.length === 0) return <Text style={[ViewProps.TEXT_NOTE, styles.none]}>暂无奖励</Text>;
  // Progress comes before the offer: if both entities are given, awardEntity is ignored.
  if (joinAwardEntity) {
    return (
      <ScrollRow contentContainerStyle={styles.joined}>
        {joinAwardEntity.awards.map((award, index) => (
          <JoinedAward key={index} award={award} {...handlers} />
        ))}
      </ScrollRow>
    );
  }
  // Only "PAY" leads to the paid plan; every other type falls back to free. The lower-case word is
  // both the key in AWARD_PLANS and the type by which AwardImage decides on the frame. If
  // awardEntity is still undefined, the header stands over an empty row.
  const plan = type === 'PAY' ? 'pay' : 'free';
  const look = AWARD_PLANS[plan];
  return (
    <View style={[styles.plan, { backgroundColor: look.band }]}>
      <AwardPlanHeader look={look} />
      <ScrollRow contentContainerStyle={styles.offered}>
        {awardEntity?.awards.map((award, index) => (
          <View key={index} style={styles.award}>
            <AwardImage
              type={plan}
              image={award.coverUrl}
              label={award.name}
              mask={award.mask}
              onPress={() => handlers.onPressAwardImage(award)}
            />
            <Text noFit numberOfLines={1} style={styles.name}>
              {award.name}
            </Text>
          </View>
        ))}
      </ScrollRow>
    </View>
  );
}

const styles = StyleSheet.create({
  none: { paddingVertical: 20, textAlign: 'center' },
  joined: { flexGrow: 1, alignItems: 'center', gap: 12 },
  plan: { marginTop: 15, borderRadius: ViewProps.CORNER, overflow: 'hidden' },
  offered: { padding: 12, gap: 12 },
  award: { alignItems: 'center', width: AWARD_WIDTH },
  state: { marginTop: 10, lineHeight: 30 },
  claim: { marginTop: 10 },
  name: { ...ViewProps.TEXT_SMALL, marginTop: 6, color: ViewProps.COLOR_BODY },
});
