/*
 * Presents the settings of a device as one record of parents' rules. Most fields are built with
 * withFields on top of DeviceSettings, so reading or assigning them reaches the setting itself; a
 * few others are plain values kept in the record. rulesOf remembers one such record per device,
 * and the POST answers assign the request body straight into it or one of its parts. describe adds
 * the child lock and password from the family settings and the time left today, and makes the
 * reply for most requests.
 */
import { type DayPeriod, OptionID } from '@/domain/deviceSettings/OptionID';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import {
  type DayType,
  type EyeProtectSetting,
  type GuardChange,
  type UseSection,
  type UseSetting,
} from '@/domain/parentRules/ParentGuardConfig';
import { GuardApi } from '@/guard/api/GuardApi';
import { answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { deviceTime } from '../../world/clocks';
import { DeviceSettings, withFields } from '../../world/DeviceSettings';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { familySettingsOf } from '../account/familySettings';
import { remainingToday } from '../settings/useTime/useTimePart';

const HOUR = 3600;

const SHUTDOWN = 1;
const STANDBY = 0;

/** How long the device may be used on days of one type, and when. */
function useSettingOf(settings: DeviceSettings, days: 'Workday' | 'Weekend'): UseSetting {
  // What was never set may be null.
  const toPeriods = (sections: UseSection[] | null) => sections?.map(([s, e]) => ({ s, e })) ?? [];
  // The pages want pairs and the setting holds objects: { s: 1, e: 2 } becomes [1, 2] and back. A
  // setting that was never written reads as an empty list.
  const toSections = (periods: DayPeriod[] = []): UseSection[] => periods.map(({ s, e }) => [s, e]);
  return withFields<object, UseSetting>(
    {},
    {
      limitDeviceUse: settings.as(OptionID[`SysCoreTimeGlobal${days}`], false),
      useLimitDaily: settings.as(OptionID[`SysCoreTimeGlobal${days}Sec`], 0),
      limitUseSection: settings.as(OptionID[`SysCoreTime${days}Enable`], false),
      useSections: settings.translate(OptionID[`SysCoreTime${days}Times`], toSections, toPeriods),
    },
  );
}

/** At bedtime the device sleeps in one of two ways, or not at all. */
function sleepField(settings: DeviceSettings, mode: number) {
  // Both fields share one switch and one mode, so at most one of them is on. A mode that was never
  // written counts as STANDBY.
  const isOn = () =>
    settings.read(OptionID.SysCoreBatterySleepEnable) === true &&
    (settings.read(OptionID.SysCoreBatterySleepMode) ?? STANDBY) === mode;
  return {
    get: isOn,
    set: (turnedOn: boolean | undefined) => {
      // Switching off a way that isn't active must not disturb the other one. For a body with
      // sleepProtect true and standByProtect false, the first assignment switches on with mode 1;
      // the second then finds mode 1 instead of 0 and returns. Without this line it would switch
      // the sleep off again.
      if (!turnedOn && !isOn()) return;
      settings.write(OptionID.SysCoreBatterySleepEnable, turnedOn === true);
      settings.write(OptionID.SysCoreBatterySleepMode, mode);
    },
  };
}

/**
 * The blue light and colour values are plain fields without a setting behind them. The two sleep
 * fields are views of the same pair of settings, so if a body sets both to true, the one assigned
 * last wins.
 */
const eyeProtectSettingOf = (settings: DeviceSettings): EyeProtectSetting =>
  withFields(
    { blueRayProtect: true, colorMode: 'COLOR', colorValue: 50 },
    {
      addictedProtect: settings.as(OptionID.SysCoreTimeEyeProtectionEnable, false),
      onceUseDuration: settings.as(OptionID.SysCoreTimeEyeProtectionUseSec, 0),
      onceRestDuration: settings.as(OptionID.SysCoreTimeEyeProtectionRestSec, 0),
      sleepProtect: sleepField(settings, SHUTDOWN),
      standByProtect: sleepField(settings, STANDBY),
      shutTime: settings.as(OptionID.SysCoreBatterySleepStart, 0),
      startTime: settings.as(OptionID.SysCoreBatterySleepEnd, 0),
    },
  );

function createRules(world: World, deviceId: string) {
  const settings = new DeviceSettings(world, deviceId);
  // A function, because the record is remembered and may outlive the day on which it was made.
  const today = () => deviceTime(world, deviceId).format('YYYY-MM-DD');
  const own = {
    workdayUseSetting: useSettingOf(settings, 'Workday'),
    holidayUseSetting: useSettingOf(settings, 'Weekend'),
    eyeProtectSetting: eyeProtectSettingOf(settings),
    hideRestUseDuration: false,
    earProtectNotified: true,
    earProtectImg: '',
  };
  // The extra time is stored with its day, so it lapses by itself: what was granted yesterday
  // reads as 0 today. Writing stamps the current day of the device.
  return withFields(own, {
    todayAppendedDuration: settings.translate(
      OptionID.SysCoreTimeTempAdd,
      (extra) => (extra?.day === today() ? extra.sec : 0),
      (sec: number) => ({ day: today(), sec }),
    ),
    earProtect: settings.as(OptionID.SysSettingSoundEarprotectEnable, false),
    lockTip: settings.as(OptionID.SysCoreSecurityLockEnable, false),
    lockTipInfo: settings.as(OptionID.SysCoreSecurityLockTips, ''),
    deviceWarning: settings.as(OptionID.SysCoreSecurityLockSoundWarn, false),
    schedulePauseDeadlineStamp: settings.as(OptionID.SysScheduleSettingPauseDeadline, 0),
  });
}

/** The parents' rules for each device, as its older pages know them: most are settings of the device. */
export const rulesOf = rememberByDevice(createRules);

/**
 * Any type other than holiday counts as a workday.
 */
const partOf = (type: DayType) => (type === 'holiday' ? 'holidayUseSetting' : 'workdayUseSetting');

export function answerRules(server: SimulatedServer): void {
  const { world } = server;

  function describe(deviceId = ''): GuardChange {
    const { childLock, unlockPwd } = familySettingsOf(world, deviceId);
    const restUseDuration = remainingToday(world, deviceId) ?? 0;
    // The spread reads the top-level fields at this moment, so describe has to be called after the
    // changes are made. The three values behind it win over fields of the same name.
    return { ...rulesOf(world, deviceId), childLock, unlockPwd, restUseDuration };
  }

  server
    .on(
      'GET',
      guardPaths.GET_PARENT_GUARD_CONFIG,
      answerTo(GuardApi.getParentGuardConfig, ({ query }) => describe(query.deviceId)),
    )
    .on<GuardChange>(
      'POST',
      guardPaths.POST_MODIFY_PARENT_GUARD,
      answerTo(
        GuardApi.postParentGuardConfig,
        ({ query: { deviceId }, body: { childLock, unlockPwd, tempAppendDuration, ...change } }) => {
          // childLock and unlockPwd belong to the family settings and tempAppendDuration is an
          // instruction rather than a rule, so the parameter list takes all three out before the
          // rest is assigned. Comparing with undefined lets false or an empty password through.
          const family = familySettingsOf(world, deviceId);
          if (childLock !== undefined) family.childLock = childLock;
          if (unlockPwd !== undefined) family.unlockPwd = unlockPwd;
          const rules = Object.assign(rulesOf(world, deviceId), change);
          // Once ear protection is on, the notice counts as given; switching it off later doesn't
          // take that back.
          rules.earProtectNotified ||= rules.earProtect;
          // What was chosen is left from now on.
          if (tempAppendDuration) {
            const { restUseDuration = 0 } = describe(deviceId);
            // The request names the time that should be left, whereas the setting holds the extra
            // time of the day, so only the difference is added. With 600 already added, 300 left
            // and 900 chosen, the extra becomes 600 + 900 - 300 = 1200. If less is chosen than is
            // left, the extra shrinks and may go below 0. No known remaining time counts as 0.
            rules.todayAppendedDuration += tempAppendDuration - restUseDuration;
          }
          return describe(deviceId);
        },
      ),
    )
    .on<Partial<UseSetting>>(
      'POST',
      guardPaths.POST_MODIFY_PARENT_USE_GUARD,
      answerTo(GuardApi.postParentGuardUserSeting, ({ params, query: { deviceId }, body }) => {
        // Assigns into the part for the day type, whose fields pass the values on to the Workday
        // or Weekend settings. Fields that weren't sent stay.
        Object.assign(rulesOf(world, deviceId)[partOf(params.type as DayType)], body);
        return describe(deviceId);
      }),
    )
    .on<EyeProtectSetting>(
      'POST',
      guardPaths.POST_EYE_PROTECT_SETTING,
      answerTo(GuardApi.posteyeProtectSetting, ({ query: { deviceId }, body }) => ({
        eyeProtectSetting: Object.assign(rulesOf(world, deviceId).eyeProtectSetting, body),
      })),
    )
    .on(
      'GET',
      guardPaths.GET_DEVICE_SYSTEM_PASSWORD,
      answerTo(GuardApi.getDeviceSystemPassword, () => ({
        passcode: '14789',
        type: 'pt',
        updated: Date.now() - 2 * HOUR * 1000,
      })),
    );
}
