import { ScheduleItem } from '@/domain/weekPlan/ScheduleItem';
import { ScheduleApi } from '../api/ScheduleApi';

/** The server knows schedules by their days, alarms among them: one after the other is read until it is there. */
export async function findSchedule(
  days: readonly number[],
  isMeant: (schedule: ScheduleItem) => boolean,
): Promise<ScheduleItem | undefined> {
  for (const day of new Set(days)) {
    const { data } = await ScheduleApi.getDaySchedule(day, false);
    const found = ScheduleItem.entitysWithArray(data).find(isMeant);
    if (found) return found;
  }
  return undefined;
}
