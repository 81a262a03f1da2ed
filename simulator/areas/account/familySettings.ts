/*
 * Keeps the rules a family sets for each device and serves reading and updating them. One
 * remembered object per device mixes plain values with accessors that pass through to the device
 * settings, the search app and the contacts, so those values have a single source. Updates are
 * assigned onto that object, which runs its setters, and the answer is the object itself. The
 * device home page reads its locks from the same object through familySettingsOf.
 */
import { AccountApi } from '@/account/api/AccountApi';
import { accountPaths } from '@/account/api/accountPaths';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { FamilyApi } from '@/domain/families/FamilyApi';
import { familyPaths } from '@/domain/families/familyPaths';
import type { DisablePeriod, FamilySettingsChange, SharedResource, UseTime } from '@/domain/parentRules/FamilySettings';
import { answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { DeviceSettings, withFields } from '../../world/DeviceSettings';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { contactsOf } from '../phone/contacts';
import { findApp } from '../settings/apps/deviceApps';

const SEARCH = '377';

const SHARED: SharedResource[] = [
  { name: '收藏', enable: true, type: 'favorite' },
  { name: '个人听单', enable: true, type: 'personListen' },
  { name: '网盘', enable: false, type: 'cloud' },
];

/**
 * Durations are stored in seconds among the device settings but exchanged in minutes here; 1800
 * stored seconds read as 30.
 */
const MINUTE = 60;

/** Most of what the family sets is among the device's own settings, too. */
function createSettings(world: World, deviceId: string) {
  const settings = new DeviceSettings(world, deviceId);
  const search = findApp(SEARCH)!.setting;
  const own = {
    weeks: [
      { weekdays: [1, 2, 3, 4, 5], start: '2026-01-01 21:00:00', end: '2026-01-01 22:30:00', enable: true },
    ] as DisablePeriod[],
    onceLock: { enable: false, duration: 60, leftDuration: 0 },
    get useTime(): UseTime | undefined {
      const enable = settings.read(OptionID.SysCoreTimeEyeProtectionEnable);
      const duration = (settings.read(OptionID.SysCoreTimeEyeProtectionUseSec) ?? 0) / MINUTE;
      const lockDuration = (settings.read(OptionID.SysCoreTimeEyeProtectionRestSec) ?? 0) / MINUTE;
      // The enable option decides whether anything has been set. While it is undefined the whole
      // value is undefined, even if durations are stored.
      return enable === undefined ? undefined : { enable, duration, lockDuration };
    },
    /** Nothing means that nobody has ever set it. */
    set useTime(useTime: Partial<UseTime> | undefined | null) {
      const { enable, duration, lockDuration } = useTime ?? {};
      // Clearing with null or undefined writes an undefined enable, which makes the getter return
      // undefined again. A partial change without enable leaves the switch alone.
      if (enable !== undefined || !useTime) settings.write(OptionID.SysCoreTimeEyeProtectionEnable, enable);
      // A missing or zero duration is skipped and the stored one stays. A duration of 45 is
      // written as 2700.
      if (duration) settings.write(OptionID.SysCoreTimeEyeProtectionUseSec, duration * MINUTE);
      if (lockDuration) settings.write(OptionID.SysCoreTimeEyeProtectionRestSec, lockDuration * MINUTE);
    },
    cellularData: true,
    autoEdify: true,
    disableAutoAlarm: false,
    autoEdifyLock: false,
    enableEdifyTone: true,
    disableCall: false,
    // Counted from the contacts at each read, so it has no setter and cannot go stale.
    get emergencyContactCnt() {
      return contactsOf(world, deviceId).filter(({ ice }) => ice).length;
    },
    enableVoice: true,
    get enableSearch() {
      return search.read(world, deviceId).isShow;
    },
    // Assigning this field writes to the search app's own setting, where the getter reads it back.
    set enableSearch(isShow: boolean) {
      search.write(world, deviceId, { isShow });
    },
    shareRsc: SHARED,
  };
  // These fields are tied to device options instead of being held in own, so a change made through
  // either side is the same change.
  return withFields(own, {
    cellularDataDownload: settings.as(OptionID.SysSettingNetworkNestnetDownload, false),
    childLock: settings.as(OptionID.SysCoreChildlockSettingEnable, false),
    unlockPwd: settings.as(OptionID.SysCoreGuardLockPwd, ''),
    enableLocation: settings.as(OptionID.SysLocationSettingGpsEnable, false),
    autoScheduleRemind: settings.as(OptionID.SysScheduleSettingRemindEnable, false),
    disableStrangeCall: settings.as(OptionID.SysPhoneSettingCallUnknowIn, false),
    disableCallStranger: settings.as(OptionID.SysPhoneSettingCallUnknowOut, false),
    albumRecommend: settings.as(OptionID.SysLauncherPortalRecommend, false),
  });
}

/**
 * Handlers assign straight onto the object returned here, so updates last only because the same
 * object comes back for the same device.
 */
export const familySettingsOf = rememberByDevice(createSettings);

/** A lock starts with its whole length left. */
function lockNow(change: FamilySettingsChange): FamilySettingsChange {
  const { onceLock } = change;
  if (!onceLock) return change;
  // Enabling a lock with a duration of 30 gives 1800 left; switching it off gives 0.
  const leftDuration = onceLock.enable ? 60 * (onceLock.duration ?? 0) : 0;
  // The order of the spreads matters: 60 is a fallback that a sent duration replaces, and
  // leftDuration comes last so that the computed value beats a sent one.
  return { ...change, onceLock: { duration: 60, ...onceLock, leftDuration } };
}

/** What the family has set, for each of its devices. */
export function answerFamilySettings(server: SimulatedServer): void {
  // server.world is read at every call, not once at registration, so the settings come from the
  // world in use at that moment.
  const ofDevice = ({ deviceId }: Record<string, string>) => familySettingsOf(server.world, deviceId);

  server
    .on(
      'GET',
      familyPaths.GET_PARENTS_TIME,
      answerTo(FamilyApi.getFamilyParentsTime, ({ query }) => ofDevice(query)),
    )
    .on<FamilySettingsChange>(
      'POST',
      familyPaths.POST_UPDATE_FAMILY,
      answerTo(FamilyApi.updateFamily, ({ query, body: { shareRscTypes, ...change } }) => {
        // Object.assign goes through the setters, so useTime and enableSearch reach the device.
        // shareRscTypes was split off beforehand because it is an instruction, not a stored field.
        const known = Object.assign(ofDevice(query), lockNow(change));
        if (!shareRscTypes) return known;
        // The list names the kinds to switch off: ['cloud'] disables cloud and enables favorite
        // and personListen. New objects are made because the SHARED entries serve as the starting
        // value for all devices.
        const shareRsc = known.shareRsc.map((kind) => ({ ...kind, enable: !shareRscTypes.includes(kind.type) }));
        return Object.assign(known, { shareRsc });
      }),
    )
    .on<{ weeks: DisablePeriod[] }>(
      'POST',
      accountPaths.POST_DEVICE_SETTING,
      answerTo(AccountApi.postDeviceSetting, ({ query, body: { weeks } }) => {
        // The sent periods replace the old list as a whole. The current onceLock is returned
        // beside them, unchanged.
        const { onceLock } = Object.assign(ofDevice(query), { weeks });
        return { weeks, onceLock };
      }),
    );
}
