import dayjs from 'dayjs';
import { type DateValue, formatDateString, nowFor, parseDate } from '@/framework/utils/dates';

export const VIP_TYPE_NORMAL = 'normal';
export const VIP_TYPE_VIP = 'vip';
export const VIP_TYPE_SVIP = 'svip';

export const isMember = (vipType: string | null | undefined): boolean =>
  vipType === VIP_TYPE_VIP || vipType === VIP_TYPE_SVIP;

/** Whole days since a date; below 0 it is still to come. The time of day doesn't count. */
export const daysSince = (date: DateValue): number =>
  dayjs(nowFor(date))
    .startOf('day')
    .diff(dayjs(parseDate(date)).startOf('day'), 'day');

export const formatExpiry = (date: DateValue): string => `${formatDateString(date, 'yyyy年mm月dd日')}过期`;
