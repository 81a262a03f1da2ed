import type { DisablePeriod } from '@/domain/parentRules/FamilySettings';
import { formatDateString } from '@/framework/utils/dates';

/** Start and end as the device's clock shows them. An end before the start is on the next day. */
export const timesOfPeriod = ({ start, end }: DisablePeriod): string =>
  [start, end].map((time) => formatDateString(time, 'HH:mm')).join('-');
