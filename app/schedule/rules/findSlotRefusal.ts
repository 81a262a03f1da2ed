/*
 * Checks a time against its days and the other times of its schedule, and returns the text for the
 * first rule it breaks, or undefined.
 */
import type { ScheduleSlot } from '@/domain/weekPlan/ScheduleItem';
import { isOnce } from '@/domain/weekPlan/weekdays';

/** Why a time can't join the others of its schedule. */
export function findSlotRefusal(
  slot: ScheduleSlot | undefined,
  weekdays: readonly number[],
  others: readonly ScheduleSlot[],
  isNew: boolean,
): string | undefined {
  if (isNew && others.length > 0 && isOnce(weekdays)) return '您已经设置过其他时间段了哦，不能再添加单次时间段！';
  if (!slot) return '您还没有设置开始时间哦！';
  if (weekdays.length === 0) return '您还没有设置周期哦！';
  // Beside 8:00 on [2], 8:00 on [2, 3] clashes through day 2, while 8:00 on [3] is free.
  const isTaken = others.some(
    ({ hour, minutes, weekdays: days }) =>
      hour === slot.hour && minutes === slot.minutes && days.some((day) => weekdays.includes(day)),
  );
  return isTaken ? '与之前的时间段有冲突哦' : undefined;
}
