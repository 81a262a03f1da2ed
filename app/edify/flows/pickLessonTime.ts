import type { BaseController } from '@/framework';
import { type Period, pickPeriod } from '@/widgets/pickers/pickPeriod';
import { LAST_MINUTE } from '@/widgets/pickers/timeOfDay';

interface LessonTime {
  /** In seconds after midnight. */
  start: number;
  duration: number;
}

const toMinutes = (period: Period): string => period.map((seconds) => Math.floor(seconds / 60)).join();

/** Lets the parent move a lesson, and make it longer or shorter. Answers nothing when it stays as it was. */
export async function pickLessonTime(
  page: BaseController,
  { start, duration }: LessonTime,
  fewestMinutes: number,
): Promise<LessonTime | undefined> {
  // The picker ends with the day, lessons may go on.
  const value: Period = [start, Math.min(start + duration, LAST_MINUTE)];
  const isUnchanged = (period: Period): boolean => toMinutes(period) === toMinutes(value);
  const period = await pickPeriod(page, {
    value,
    refuse: (chosen) => {
      const [from, to] = chosen;
      if (isUnchanged(chosen)) return undefined;
      if (to <= from) return '开始时间不能大于结束时间';
      return to - from < fewestMinutes * 60 && `修改失败!熏陶时间不能少于${fewestMinutes}分钟哦!`;
    },
  });
  return period && !isUnchanged(period) ? { start: period[0], duration: period[1] - period[0] } : undefined;
}
