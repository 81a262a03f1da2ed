import { OptionID } from '@/domain/deviceSettings/OptionID';
import { AccountApi } from '@/domain/families/AccountApi';
import { accountPaths } from '@/domain/families/accountPaths';
import type { DisablePeriod, FamilySettingsChange, SharedResource } from '@/domain/parentRules/FamilySettings';
import { answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { contactsOf } from '../phone/contacts';

const SHARED: SharedResource[] = [
  { name: '收藏', enable: true, type: 'favorite' },
  { name: '个人听单', enable: true, type: 'personListen' },
  { name: '网盘', enable: false, type: 'cloud' },
];

/** The child lock and the lock password are also among the device's own settings: there is only one of each. */
const createSettings = (world: World, deviceId: string) => ({
  weeks: [
    { weekdays: [1, 2, 3, 4, 5], start: '2026-01-01 21:00:00', end: '2026-01-01 22:30:00', enable: true },
  ] as DisablePeriod[],
  onceLock: { enable: false, duration: 60, leftDuration: 0 },
  useTime: { enable: true, duration: 30, lockDuration: 10 },
  cellularData: true,
  cellularDataDownload: false,
  get childLock() {
    return world.settingValues.get(deviceId, OptionID.SysCoreChildlockSettingEnable)?.value === true;
  },
  set childLock(isOn: boolean) {
    world.settingValues.write(deviceId, OptionID.SysCoreChildlockSettingEnable, isOn);
  },
  get unlockPwd() {
    return String(world.settingValues.get(deviceId, OptionID.SysCoreGuardLockPwd)?.value ?? '');
  },
  set unlockPwd(password: string) {
    world.settingValues.write(deviceId, OptionID.SysCoreGuardLockPwd, password);
  },
  enableLocation: true,
  autoEdify: true,
  disableAutoAlarm: false,
  get autoScheduleRemind() {
    return world.settingValues.get(deviceId, OptionID.SysScheduleSettingRemindEnable)?.value === true;
  },
  set autoScheduleRemind(isOn: boolean) {
    world.settingValues.write(deviceId, OptionID.SysScheduleSettingRemindEnable, isOn);
  },
  autoEdifyLock: false,
  enableEdifyTone: true,
  disableCall: false,
  disableCallStranger: true,
  disableStrangeCall: true,
  get emergencyContactCnt() {
    return contactsOf(world, deviceId).filter(({ ice }) => ice).length;
  },
  enableVoice: true,
  enableSearch: true,
  albumRecommend: false,
  shareRsc: SHARED,
});

export const familySettingsOf = rememberByDevice(createSettings);

/** A lock starts with its whole length left. */
function lockNow(change: FamilySettingsChange): FamilySettingsChange {
  const { onceLock } = change;
  if (!onceLock) return change;
  const leftDuration = onceLock.enable ? 60 * (onceLock.duration ?? 0) : 0;
  return { ...change, onceLock: { duration: 60, ...onceLock, leftDuration } };
}

/** What the family has set, for each of its devices. */
export function answerFamilySettings(server: SimulatedServer): void {
  const ofDevice = ({ deviceId }: Record<string, string>) => familySettingsOf(server.world, deviceId);

  server
    .on(
      'GET',
      accountPaths.GET_PARENTS_TIME,
      answerTo(AccountApi.getFamilyParentsTime, ({ query }) => ofDevice(query)),
    )
    .on<FamilySettingsChange>(
      'POST',
      accountPaths.POST_UPDATE_FAMILY,
      answerTo(AccountApi.updateFamily, ({ query, body: { shareRscTypes, ...change } }) => {
        const known = Object.assign(ofDevice(query), lockNow(change));
        if (!shareRscTypes) return known;
        const shareRsc = known.shareRsc.map((kind) => ({ ...kind, enable: !shareRscTypes.includes(kind.type) }));
        return Object.assign(known, { shareRsc });
      }),
    )
    .on<{ weeks: DisablePeriod[] }>(
      'POST',
      accountPaths.POST_DEVICE_SETTING,
      answerTo(AccountApi.postDeviceSetting, ({ query, body: { weeks } }) => {
        const { onceLock } = Object.assign(ofDevice(query), { weeks });
        return { weeks, onceLock };
      }),
    );
}
