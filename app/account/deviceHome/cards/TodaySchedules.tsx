import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { HomeCard } from '../HomeCard';
import { HomeCardRow } from '../HomeCardRow';
import type { TodaySchedule } from '../records/TodaySchedule';
import { labelOfRemindType } from './remindTypeLabels';

interface TodaySchedulesProps {
  schedules: readonly TodaySchedule[];
  onLinkPress: () => void;
  onScheduleItemClick: (schedule: TodaySchedule) => void;
}

export const TodaySchedules = ({ schedules, onLinkPress, onScheduleItemClick }: TodaySchedulesProps) => (
  <HomeCard title="今日日程" onLinkPress={onLinkPress}>
    {schedules.map((schedule, index) => {
      const { iconUrl, content, remindType, time, statusInfo } = schedule;
      const title = content.name || labelOfRemindType(remindType);
      return (
        <HomeCardRow
          key={index}
          label={[time, title, statusInfo].filter(Boolean).join('，')}
          coverUrl={iconUrl}
          title={title}
          detail={time}
          onPress={() => onScheduleItemClick(schedule)}
        >
          {statusInfo !== '' && (
            <Text numberOfLines={1} style={styles.status}>
              {statusInfo}
            </Text>
          )}
        </HomeCardRow>
      );
    })}
  </HomeCard>
);

const styles = StyleSheet.create({
  status: { maxWidth: 110, fontSize: 13, color: ViewProps.COLOR_BODY_MINOR },
});
