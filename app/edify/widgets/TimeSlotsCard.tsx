/*
 * Draws a card with a title, a button that asks for a new time and a cell for each slot in the
 * given order. It keeps no state: presses go to the parent's callbacks, and a change shows once
 * new slots are passed in. The guide can point at the add button and at the first slot, which is
 * marked only if there is one.
 */
import { StyleSheet, View } from 'react-native';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import type { TimeSlot } from '@/domain/weekPlan/TimetableCell';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import type { GuideTargets } from '@/widgets/flows/GuideTargets';
import { EdifyTimeSlotCell } from './EdifyTimeSlotCell';

interface TimeSlotsCardProps {
  /**
   * A slot's duration is divided by 60 to show minutes, so 1800 reads as 30. Nothing is rounded.
   */
  slots: readonly TimeSlot[];
  /** For the novice guide. */
  targets?: GuideTargets;
  onAdd: () => void;
  /**
   * The index is the slot's place in `slots`.
   */
  onPress: (slot: TimeSlot, index: number) => void;
}

/** When an older device plays an album. */
export const TimeSlotsCard = ({ slots, targets, onAdd, onPress }: TimeSlotsCardProps) => (
  <Card isPadded>
    <View style={styles.header}>
      <Text style={styles.title}>时间日期</Text>
      <View ref={targets?.mark('addTime')}>
        <NButton isSmall isBordered text="添加时间" onPress={onAdd} />
      </View>
    </View>
    <View style={styles.slots}>
      {slots.map((slot, index) => (
        <View key={index} ref={index === 0 ? targets?.mark('time') : undefined}>
          <EdifyTimeSlotCell
            weakText={EdifyUtil.handleDayArray(slot.week)}
            timeText={slot.showTime}
            durationText={`预计播放${slot.duration / 60}分钟`}
            showError={slot.isConflict}
            onPressCell={() => onPress(slot, index)}
          />
        </View>
      ))}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  title: { ...ViewProps.TEXT_HEADING, flex: 1 },
  slots: { gap: 10 },
});
