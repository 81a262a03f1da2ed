import { EdifyUtil } from '@/edify/EdifyUtil';
import type { DisablePeriod } from '../../records/FamilySettings';
import { timesOfPeriod } from '../../records/timesOfPeriod';

/** On which days and when the device can't be used. */
export const describePeriod = (period: DisablePeriod): string =>
  `${EdifyUtil.handleDayArray(period.weekdays)} ${timesOfPeriod(period)}`;
