/*
 * Chooses the page to open for a schedule by its `remindType`, with the parameters that page
 * takes. `today` can be passed in to fix the weekday.
 */
import type { JumpRecord } from '@/framework/host';
import type { TodaySchedule } from './records/TodaySchedule';

/** The page of one of today's schedules; a finished course has none. */
export function scheduleJump(schedule: TodaySchedule, today = new Date()): JumpRecord | undefined {
  const { remindType, hourText: hour, minutesText: minutes, time, uid, content } = schedule;
  // By the local clock, from 0 for Sunday to 6 for Saturday.
  const weekday = today.getDay();
  if (remindType === 'edify') {
    // Only the time of day varies, the date is fixed: "07:30" gives 1970-01-01T07:30:00+08:00.
    return { code: 'EdifyLesson', params: { start: `1970-01-01T${time}:00+08:00`, day: weekday } };
  }
  if (remindType !== 'edify_course') {
    return { code: 'ScheduleDetails', params: { scheduleItem: schedule.original, isEdit: true, index: 0 } };
  }
  // Only an `edify_course` gets this far, so a finished schedule of another type still opens its
  // page.
  if (content.status === 'FINISHED') return undefined;
  return {
    code: 'EdifyLessonNew',
    params: {
      alarmID: uid,
      content: { ...content },
      courseId: content.uid,
      // These pages count from Sunday as 1.
      weekday: weekday + 1,
      hour,
      minutes,
      time,
      remindType,
    },
  };
}
