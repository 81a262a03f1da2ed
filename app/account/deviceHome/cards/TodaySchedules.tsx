/*
 * Lists today's schedules as rows in a card and reports the pressed one whole, so the caller can
 * decide what to open.
 */
import type { TodaySchedule } from '@/domain/weekPlan/TodaySchedule';
import { Row } from '@/widgets/basic/Row';
import { HomeCard } from '../HomeCard';
import { HomeCardCover } from '../HomeCardCover';
import { labelOfRemindType } from './remindTypeLabels';

interface TodaySchedulesProps {
  schedules: readonly TodaySchedule[];
  onLinkPress: () => void;
  onScheduleItemClick: (schedule: TodaySchedule) => void;
}

/**
 * An empty name counts as missing and gives way to the label of the schedule's kind. Without
 * schedules the card has a title and no rows.
 */
export const TodaySchedules = ({ schedules, onLinkPress, onScheduleItemClick }: TodaySchedulesProps) => (
  <HomeCard title="今日日程" onLinkPress={onLinkPress}>
    {schedules.map((schedule, index) => (
      <Row
        key={index}
        left={<HomeCardCover coverUrl={schedule.iconUrl} />}
        title={schedule.content.name || labelOfRemindType(schedule.remindType)}
        lines={schedule.time}
        value={schedule.statusInfo}
        onPress={() => onScheduleItemClick(schedule)}
      />
    ))}
  </HomeCard>
);
