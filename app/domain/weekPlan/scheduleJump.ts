import type { PageJump } from '@/framework/jumps/AppRoutes';
import type { TodaySchedule } from './TodaySchedule';

/** The lesson that a listening course has at this time. */
export function courseLessonJump(schedule: TodaySchedule, weekday: number): PageJump {
  const { remindType, hourText: hour, minutesText: minutes, time, uid: alarmID, content } = schedule;
  const params = { alarmID, content: { ...content }, courseId: content.uid, weekday, hour, minutes, time, remindType };
  return { code: 'EdifyLessonNew', params };
}

export const isFinishedCourse = ({ remindType, content }: TodaySchedule): boolean =>
  remindType === 'edify_course' && content.status === 'FINISHED';

/** The page of a schedule on one of its days, of which 1 is Sunday; a finished course has none. */
export function scheduleJump(schedule: TodaySchedule, weekday: number): PageJump | undefined {
  if (isFinishedCourse(schedule)) return undefined;
  switch (schedule.remindType) {
    case 'edify':
      return { code: 'EdifyLesson', params: { start: `1970-01-01T${schedule.time}:00+08:00`, day: weekday - 1 } };
    case 'edify_course':
      return courseLessonJump(schedule, weekday);
    default:
      return { code: 'ScheduleDetails', params: { scheduleItem: schedule.original, isEdit: true, index: weekday } };
  }
}
