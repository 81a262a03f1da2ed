import dayjs from 'dayjs';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { deviceTime } from '@/framework/utils/zones';
import { dayKindToday } from '../../../blocks/periods';

const QUOTA_OF = {
  workday: OptionID.SysCoreTimeGlobalWorkdaySec,
  weekend: OptionID.SysCoreTimeGlobalWeekendSec,
};

/** The settings that today's time follows from. */
export const TIME_SETTINGS = [
  OptionID.SysCoreTimeGlobalWorkday,
  OptionID.SysCoreTimeGlobalWorkdaySec,
  OptionID.SysCoreTimeGlobalWeekend,
  OptionID.SysCoreTimeGlobalWeekendSec,
  OptionID.SysCoreTimeTempAdd,
];

const inWholeMinutes = (seconds: number): number => seconds - (seconds % 60);

/** How many seconds the device may be used today: what was granted for this day, or else what holds on such days. */
export function findTimeToday(settings: readonly SettingValueEntity[]): number {
  const { day, sec = 0 } = SettingValueEntity.find(settings, OptionID.SysCoreTimeTempAdd)?.value ?? {};
  const usual = SettingValueEntity.find(settings, QUOTA_OF[dayKindToday()])?.value ?? 0;
  return inWholeMinutes(sec > 0 && day === dayjs(deviceTime()).format('YYYY-MM-DD') ? sec : usual);
}
