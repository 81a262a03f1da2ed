import type { DisablePeriod } from '@/domain/parentRules/FamilySettings';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import { timesOfPeriod } from '../../records/timesOfPeriod';

/** On which days and when the device can't be used. */
export const describePeriod = (period: DisablePeriod): string =>
  `${EdifyUtil.handleDayArray(period.weekdays)} ${timesOfPeriod(period)}`;
