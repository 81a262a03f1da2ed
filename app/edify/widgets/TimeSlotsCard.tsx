import { StyleSheet, View } from 'react-native';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import type { TimeSlot } from '@/domain/weekPlan/TimetableCell';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { NButton } from '@/widgets/basic/NButton';
import { EdifyTimeSlotCell } from './EdifyTimeSlotCell';

interface TimeSlotsCardProps {
  slots: readonly TimeSlot[];
  onAdd: () => void;
  onPress: (slot: TimeSlot, index: number) => void;
}

/** When an older device plays an album. */
export const TimeSlotsCard = ({ slots, onAdd, onPress }: TimeSlotsCardProps) => (
  <Card isPadded>
    <View style={styles.header}>
      <Text style={styles.title}>时间日期</Text>
      <NButton isSmall isBordered text="添加时间" onPress={onAdd} />
    </View>
    <View style={styles.slots}>
      {slots.map((slot, index) => (
        <EdifyTimeSlotCell
          key={index}
          weakText={EdifyUtil.handleDayArray(slot.week)}
          timeText={slot.showTime}
          durationText={`预计播放${slot.duration / 60}分钟`}
          showError={slot.isConflict}
          onPressCell={() => onPress(slot, index)}
        />
      ))}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  title: { ...ViewProps.TEXT_HEADING, flex: 1 },
  slots: { gap: 10 },
});
