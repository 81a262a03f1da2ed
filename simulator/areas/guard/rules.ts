import { OptionID } from '@/domain/deviceSettings/OptionID';
import { accountPaths } from '@/domain/families/accountPaths';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import {
  type DayType,
  dayTypeOf,
  type EyeProtectSetting,
  type GuardChange,
  type UseSetting,
} from '@/domain/parentRules/ParentGuardConfig';
import { GuardApi } from '@/guard/api/GuardApi';
import { answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { familySettingsOf } from '../account/familySettings';

const HOUR = 3600;
const MINUTE = 60;

const createRules = (world: World, deviceId: string) => ({
  workdayUseSetting: {
    limitDeviceUse: true,
    limitUseSection: true,
    useLimitDaily: 1.5 * HOUR,
    useSections: [
      [7 * HOUR, 7.5 * HOUR],
      [17 * HOUR, 20 * HOUR],
    ],
  } as UseSetting,
  holidayUseSetting: {
    limitDeviceUse: true,
    limitUseSection: false,
    useLimitDaily: 3 * HOUR,
    useSections: [],
  } as UseSetting,
  todayAppendedDuration: 0,
  hideRestUseDuration: false,
  /** The seconds that the child has used the device today. */
  usedToday: 25 * MINUTE,
  eyeProtectSetting: {
    blueRayProtect: true,
    addictedProtect: true,
    onceUseDuration: 30 * MINUTE,
    onceRestDuration: 10 * MINUTE,
    colorMode: 'COLOR',
    colorValue: 50,
    sleepProtect: true,
    standByProtect: false,
    shutTime: 21.5 * HOUR,
    startTime: 7 * HOUR,
  } as EyeProtectSetting,
  earProtect: true,
  earProtectNotified: true,
  earProtectImg: '',
  lockTip: false,
  lockTipInfo: '',
  deviceWarning: false,
  get schedulePauseDeadlineStamp() {
    return Number(world.settingValues.get(deviceId, OptionID.SysScheduleSettingPauseDeadline)?.value ?? 0);
  },
  set schedulePauseDeadlineStamp(deadline: number) {
    world.settingValues.write(deviceId, OptionID.SysScheduleSettingPauseDeadline, deadline);
  },
});

/**
 * The parents' rules for each device. Its child lock and password are the family's, and the pause of its schedules is one
 * of its own settings: there is only one of each.
 */
export const rulesOf = rememberByDevice(createRules);

const partOf = (type: DayType) => (type === 'holiday' ? 'holidayUseSetting' : 'workdayUseSetting');

export function answerRules(server: SimulatedServer): void {
  const { world } = server;

  function describe(deviceId?: string): GuardChange {
    const { usedToday, ...rules } = rulesOf(world, deviceId);
    const { childLock, unlockPwd } = familySettingsOf(world, deviceId);
    const { useLimitDaily } = rules[partOf(dayTypeOf(new Date()))];
    const restUseDuration = Math.max(0, useLimitDaily + rules.todayAppendedDuration - usedToday);
    return { ...rules, childLock, unlockPwd, restUseDuration };
  }

  server
    .on(
      'GET',
      accountPaths.GET_PARENT_GUARD_CONFIG,
      answerTo(GuardApi.getParentGuardConfig, ({ query }) => describe(query.deviceId)),
    )
    .on<GuardChange>(
      'POST',
      guardPaths.POST_MODIFY_PARENT_GUARD,
      answerTo(
        GuardApi.postParentGuardConfig,
        ({ query: { deviceId }, body: { childLock, unlockPwd, tempAppendDuration, ...change } }) => {
          const family = familySettingsOf(world, deviceId);
          if (childLock !== undefined) family.childLock = childLock;
          if (unlockPwd !== undefined) family.unlockPwd = unlockPwd;
          const rules = Object.assign(rulesOf(world, deviceId), change);
          rules.earProtectNotified ||= rules.earProtect;
          // What was chosen is left from now on.
          if (tempAppendDuration) {
            const { restUseDuration = 0 } = describe(deviceId);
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
        Object.assign(rulesOf(world, deviceId)[partOf(params.type as DayType)], body);
        return describe(deviceId);
      }),
    )
    .on<EyeProtectSetting>(
      'POST',
      accountPaths.POST_EYE_PROTECT_SETTING,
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
