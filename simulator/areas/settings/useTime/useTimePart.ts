import dayjs from 'dayjs';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { Consts } from '@/framework';
import type { SimulatedDevice } from '../../../device/SimulatedDevice';
import { remember } from '../../../world/remember';
import { currentDevice, type World } from '../../../world/World';
import type { SimulatedArea } from '../../SimulatedArea';
import { answerUseStatistics } from './useStatistics';

const HOUR = 3600;

/** The child has used the device for a while already, and goes on. */
const USED_BEFORE = 1800;
const startOf = remember(() => Date.now());

/** How long the child may still use the device today; unlimited when nobody has limited it. */
function remainingToday(world: World): number | undefined {
  const valueOf = (id: string) => world.settingValues.get(world.currentDeviceId, id)?.value;
  const isWeekend = [0, 6].includes(new Date().getDay());
  const isLimited = valueOf(isWeekend ? OptionID.SysCoreTimeGlobalWeekend : OptionID.SysCoreTimeGlobalWorkday);
  if (!isLimited) return undefined;
  const allowed = valueOf(isWeekend ? OptionID.SysCoreTimeGlobalWeekendSec : OptionID.SysCoreTimeGlobalWorkdaySec);
  const extra = valueOf(OptionID.SysCoreTimeTempAdd) as { day: string; sec: number } | undefined;
  const granted = extra?.day === dayjs().format('YYYY-MM-DD') ? extra.sec : 0;
  const usual = Number(allowed ?? 0);
  // This model takes what is granted for all of today; the others add it.
  const today = currentDevice(world)?.codeName === 'vlkh1pro' ? granted || usual : usual + granted;
  const used = USED_BEFORE + Math.floor((Date.now() - startOf(world)) / 1000);
  return Math.max(0, today - used);
}

const addTimeCommands = (device: SimulatedDevice, world: World) =>
  device.on(Consts.MQTT_CMD.GlobalRemainTime, () => ({ code: 200, ext: remainingToday(world) }));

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
    [OptionID.SysCoreTimeEyeProtectionRestSec]: 900,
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
