/*
 * Holds the first settings for use time and works out how many seconds a device may still be used
 * today. The calculation starts from the limit for workdays or weekends, takes in time granted for
 * today and subtracts what the use log has counted. A device command answers with the result for
 * the world's current device.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { Consts } from '@/framework/utils/Consts';
import type { SimulatedDevice } from '../../../device/SimulatedDevice';
import { deviceTime } from '../../../world/clocks';
import type { World } from '../../../world/World';
import type { SimulatedArea } from '../../SimulatedArea';
import { usedToday } from '../apps/useLog';
import { answerUseStatistics } from './useStatistics';

const HOUR = 3600;

/** How long the child may still use a device today; nothing when nobody has limited it. */
export function remainingToday(world: World, deviceId: number | string): number | undefined {
  const valueOf = (id: string) => world.settingValues.get(deviceId, id)?.value;
  // One clock decides both the kind of day and the date of a grant, so the two can't disagree
  // around midnight.
  const now = deviceTime(world, deviceId);
  // Dayjs counts Sunday as 0 and Saturday as 6.
  const isWeekend = [0, 6].includes(now.day());
  const isLimited = valueOf(isWeekend ? OptionID.SysCoreTimeGlobalWeekend : OptionID.SysCoreTimeGlobalWorkday);
  // Undefined means no limit, while 0 means that the time is used up. The first settings limit
  // workdays only, so a Saturday ends here.
  if (!isLimited) return undefined;
  const allowed = valueOf(isWeekend ? OptionID.SysCoreTimeGlobalWeekendSec : OptionID.SysCoreTimeGlobalWorkdaySec);
  const extra = valueOf(OptionID.SysCoreTimeTempAdd) as { day: string; sec: number } | undefined;
  // A grant counts only on the day that it was stored for; an older one adds 0.
  const granted = extra?.day === now.format('YYYY-MM-DD') ? extra.sec : 0;
  const usual = Number(allowed ?? 0);
  const { codeName } = world.devices.find(({ uid }) => String(uid) === String(deviceId)) ?? {};
  // This model takes what is granted for all of today; the others add it.
  const today = codeName === 'vlkh1pro' ? granted || usual : usual + granted;
  // With 7200 usual, 1800 granted and 8000 used, 1000 remain. For 'vlkh1pro' only the 1800 count,
  // and the negative rest becomes 0.
  return Math.max(0, today - usedToday(world, String(deviceId)));
}

const addTimeCommands = (device: SimulatedDevice, world: World) =>
  device.on(Consts.MQTT_CMD.GlobalRemainTime, () => ({ code: 200, ext: remainingToday(world, world.currentDeviceId) }));

/** When and how long the child may use the device. */
export const useTimePart = {
  answers: [answerUseStatistics],
  commands: [addTimeCommands],
  firstSettings: {
    [OptionID.SysCoreTimeGlobalWorkday]: true,
    [OptionID.SysCoreTimeGlobalWorkdaySec]: 2 * HOUR,
    [OptionID.SysCoreTimeGlobalWeekend]: false,
    [OptionID.SysCoreTimeGlobalWeekendSec]: 4 * HOUR,
    [OptionID.SysCoreTimeWorkdayEnable]: true,
    [OptionID.SysCoreTimeWorkdayTimes]: [
      { s: 7 * HOUR, e: 8 * HOUR },
      { s: 17 * HOUR, e: 20.5 * HOUR },
    ],
    [OptionID.SysCoreTimeWeekendEnable]: false,
    [OptionID.SysCoreTimeEyeProtectionEnable]: true,
    [OptionID.SysCoreTimeEyeProtectionUseSec]: 1800,
    [OptionID.SysCoreTimeEyeProtectionRestSec]: 1200,
    [OptionID.SysCoreVideoTimeSetting]: { type: 2, useTime: { workday: [[18 * HOUR, 19 * HOUR]], weekend: [] } },
  },
  exampleParams: {
    SettingAppPeriodUseTimeEdit: {
      action: 'update',
      type: 'workday',
      index: 0,
      isApply: true,
      useTime: { workday: [[18 * HOUR, 20 * HOUR]], weekend: [] },
    },
    SettingPeriodUseTimeEditor: { action: 'add', optionId: 'sys.core.time.workday.times', periods: [] },
    SettingWholePeriodTimeEdit: { action: 'add', type: 'weekend', workTimes: [], weekendTimes: [] },
  },
} satisfies SimulatedArea;
