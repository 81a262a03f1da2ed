/*
 * Works out from a date the tabs by which the plan is paged.
 */
import { dayCodeOf } from '@/domain/weekPlan/weekdays';
import { formatWeekday } from '@/framework/utils/weekdays';

export interface DayTab {
  code: string;
  name: string;
  /** 1 is Sunday. */
  day: number;
  isToday: boolean;
}

/** Today and the six days after it. */
export const dayTabs = (today: Date): DayTab[] =>
  Array.from({ length: 7 }, (_, distance) => {
    // On a Saturday (6) the next tab is (6 + 1) % 7 = 0, a Sunday, and gets the code '1'.
    const weekday = (today.getDay() + distance) % 7;
    const isToday = distance === 0;
    return {
      code: String(weekday + 1),
      name: isToday ? '今天' : formatWeekday(weekday),
      day: isToday ? dayCodeOf(today) : weekday + 1,
      isToday,
    };
  });
