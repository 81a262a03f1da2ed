import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { HomeCard } from '../HomeCard';
import type { TodaySchedule } from '../records/TodaySchedule';
import { labelOfRemindType } from './remindTypeLabels';

interface TodaySchedulesProps {
  schedules: readonly TodaySchedule[];
  onLinkPress: () => void;
  onScheduleItemClick: (schedule: TodaySchedule) => void;
}

export function TodaySchedules({ schedules, onLinkPress, onScheduleItemClick }: TodaySchedulesProps) {
  return (
    <HomeCard title="今日日程" onLinkPress={onLinkPress}>
      {schedules.map((schedule, index) => {
        const { iconUrl, content, remindType, time, statusInfo } = schedule;
        const title = content.name || labelOfRemindType(remindType);
        return (
          <Button
            // oxlint-disable-next-line react/no-array-index-key -- one schedule can be due several times a day
            key={index}
            accessibilityLabel={[time, title, statusInfo].filter(Boolean).join('，')}
            style={styles.row}
            onPress={() => onScheduleItemClick(schedule)}
          >
            <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(iconUrl)} style={styles.icon} />
            <View style={styles.texts}>
              <Text numberOfLines={1} style={styles.title}>
                {title}
              </Text>
              <Text style={styles.time}>{time}</Text>
            </View>
            {statusInfo !== '' && (
              <Text numberOfLines={1} style={styles.status}>
                {statusInfo}
              </Text>
            )}
          </Button>
        );
      })}
    </HomeCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 66, paddingHorizontal: 15 },
  icon: { width: 44, height: 44, borderRadius: 10, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 12, gap: 4 },
  title: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  time: { fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
  status: { maxWidth: 110, fontSize: 13, color: ViewProps.COLOR_BODY_MINOR },
});
