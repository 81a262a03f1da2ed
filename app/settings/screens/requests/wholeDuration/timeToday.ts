import dayjs from 'dayjs';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { clockIn, phoneTime } from '@/framework/utils/zones';
import { dayKindOf } from '../../../blocks/periods';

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
  OptionID.SysSettingGeneralTimeZone,
];

const inWholeMinutes = (seconds: number): number => seconds - (seconds % 60);

/** How many seconds the device may be used today: what was granted for this day, or else what holds on such days. */
export function findTimeToday(settings: readonly SettingValueEntity[]): number {
  const { day, sec = 0 } = SettingValueEntity.find(settings, OptionID.SysCoreTimeTempAdd)?.value ?? {};
  const { uid: zone = '' } = SettingValueEntity.find(settings, OptionID.SysSettingGeneralTimeZone)?.value ?? {};
  // The device that asks needn't be the one in use.
  const today = clockIn(String(zone)) ?? phoneTime();
  const usual = SettingValueEntity.find(settings, QUOTA_OF[dayKindOf(today)])?.value ?? 0;
  return inWholeMinutes(sec > 0 && day === dayjs(today).format('YYYY-MM-DD') ? sec : usual);
}
