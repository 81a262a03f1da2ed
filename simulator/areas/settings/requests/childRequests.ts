/*
 * Makes up what the children ask their parents for, describes each request for its page and
 * carries out what a parent agrees to. The requests are one remembered list per world, and their
 * status is changed on the objects themselves, so the list of open ones follows from it. A request
 * is found by its uid, described with the device's present settings, and granted by writing to
 * those same settings. Marking a request as answered is left to the caller of grant.
 */
import { type ExtraTime, OptionID, type VideoLimit } from '@/domain/deviceSettings/OptionID';
import type { Sent } from '@/framework/records/Sent';
import type { ChildRequestEntity } from '@/settings/records/ChildRequestEntity';
import { samplePicture } from '../../../media/sampleMedia';
import { deviceTime } from '../../../world/clocks';
import { allBabies } from '../../../world/families';
import { remember } from '../../../world/remember';
import type { World } from '../../../world/World';
import { describeApp, findApp } from '../apps/deviceApps';

/**
 * The one app that requests of the kind 'app' are about, both when described and when granted.
 */
const APP = '202';

/**
 * A new kind needs an entry in each Record keyed by Kind, and in the grants below, before the code
 * compiles.
 */
type Kind = 'app' | 'childLock' | 'duration' | 'eyeProtection' | 'periods' | 'resourceSwitch' | 'search' | 'video';

export interface ChildRequest {
  uid: number;
  /** The device that it was asked on. */
  deviceId: number;
  kind: Kind;
  /**
   * Starts as APPLYING. Once it is something else, the request no longer counts as open.
   */
  status: 'APPLYING' | 'AGREE' | 'REFUSE';
  tips: string;
}

/**
 * The order of these keys decides the uids: on the first device app is 9001, childLock 9002 and
 * video 9008, on the second device app is 9101. Moving a key changes which request the example
 * params of the pages open.
 */
const TIPS: Record<Kind, string> = {
  app: '今天的作业写完了，想再玩一会儿拼音乐园',
  childLock: '想自己换一个故事',
  duration: '今天的使用时长用完了',
  eyeProtection: '故事马上就讲完了',
  periods: '今天想早一点开始听故事',
  resourceSwitch: '想听听别的内容',
  search: '想找一首新学的儿歌',
  video: '想看科学小实验的视频',
};

/** What each is about, as the setting is called. */
export const iconsOfRequests: Record<Kind, string> = {
  app: '拼音乐园',
  childLock: '童锁',
  duration: '使用时长控制',
  eyeProtection: '防沉迷',
  periods: '可用时段',
  resourceSwitch: '内容管控',
  search: '搜索',
  video: '视频管控',
};

/** Where a parent answers each. */
export const pagesOfRequests: Record<Kind, string> = {
  app: 'SettingAppUserApply',
  childLock: 'SettingChildLockApply',
  duration: 'SettingWholeDurationApply',
  eyeProtection: 'SettingEyeProtectionApply',
  periods: 'SettingWholePeroidApply',
  resourceSwitch: 'SettingResourceSwitchApply',
  search: 'SettingSearchApply',
  video: 'SettingVideoApply',
};

/**
 * The child in use first has asked for one thing of each kind, and so has every other one that has a device. The request's
 * number is what its page is opened with.
 */
export const requestsOf = remember(({ currentDeviceId, devices }): ChildRequest[] =>
  [currentDeviceId, ...devices.map(({ uid }) => uid).filter((uid) => uid !== currentDeviceId)].flatMap(
    (deviceId, place) =>
      (Object.keys(TIPS) as Kind[]).map((kind, index) => ({
        uid: 9001 + 100 * place + index,
        deviceId,
        kind,
        status: 'APPLYING',
        tips: TIPS[kind],
      })),
  ),
);

/**
 * The settings that must be on for a request to make sense. Kinds without an entry are not held
 * back by a setting.
 */
const GUARDS: Partial<Record<Kind, string>> = {
  childLock: OptionID.SysCoreChildlockSettingEnable,
  eyeProtection: OptionID.SysCoreTimeEyeProtectionEnable,
};

/** Those that wait for an answer. Nobody asks for a guard to go that isn't there. */
export const openRequestsOf = (world: World, asker: string): ChildRequest[] =>
  requestsOf(world).filter(({ deviceId, status, kind }) => {
    const guard = GUARDS[kind];
    // A value that is missing or anything but true counts as a guard that is off.
    const isNeeded = !guard || world.settingValues.get(deviceId, guard)?.value === true;
    // The asker comes as text while the device's uid is a number, hence the conversion.
    return String(deviceId) === asker && status === 'APPLYING' && isNeeded;
  });

/** What the child proposes, or how things are now. */
function describeWish({ kind, deviceId: device }: ChildRequest, world: World): Sent<ChildRequestEntity> {
  const valueOf = (id: string) => world.settingValues.get(device, id)?.value;
  const app = findApp(APP)!;
  // For the app its current settings are described, so the parent's page starts from what holds
  // now.
  if (kind === 'app') {
    const { name: appName, iconUrl: appIconUrl, entranceId } = app;
    return { appName, appIconUrl, entranceId, setting: describeApp(app, world, String(device)) };
  }
  if (kind === 'periods') {
    // A missing list of weekend times becomes an empty one. The other three values are passed on
    // as they are, even when undefined.
    return {
      setting: {
        workday: valueOf(OptionID.SysCoreTimeWorkdayEnable),
        weekend: valueOf(OptionID.SysCoreTimeWeekendEnable),
        workTimes: valueOf(OptionID.SysCoreTimeWorkdayTimes),
        weekendTimes: valueOf(OptionID.SysCoreTimeWeekendTimes) ?? [],
      },
    };
  }
  // The remaining kinds have nothing to add to the common fields.
  if (kind !== 'video') return {};
  // If no limit has been set yet, the spread adds nothing and the options stand alone. An option's
  // value is its place in the list: 0 allows, 1 forbids, 2 limits to certain periods.
  return {
    appIconUrl: samplePicture('sign', '视频管控'),
    setting: {
      ...(valueOf(OptionID.SysCoreVideoTimeSetting) as VideoLimit),
      limitTypeOptions: ['允许', '始终禁止', '限时段使用'].map((name, value) => ({ name, value })),
    },
  };
}

/**
 * Joins the common fields with those of the kind. A device without a child, or one that isn't
 * among the world's devices, gives empty texts instead of failing.
 */
export function describeRequest(request: ChildRequest, world: World) {
  const { uid, deviceId, status, tips } = request;
  const child = allBabies(world.families).find(({ baby }) => baby.deviceId === deviceId)?.bigBaby;
  return {
    uid,
    status,
    tips,
    babyName: child?.name ?? '',
    babyIconUrl: child?.avatarUrl ?? '',
    deviceName: world.devices.find((device) => device.uid === deviceId)?.deviceName ?? '',
    ...describeWish(request, world),
  };
}

/** What a parent has agreed to holds on the device. More time comes on top, but on the model that has a time for all of today. */
export function grant({ kind, deviceId: device }: ChildRequest, world: World, data: Record<string, unknown>): void {
  const write = (id: string, value: unknown) => world.settingValues.write(device, id, value);
  // The day is taken by the device's own clock, because extra time belongs to one day there.
  const day = deviceTime(world, device).format('YYYY-MM-DD');
  // These are functions so that one grant runs and the others leave the settings alone.
  const grants: Record<Kind, () => void> = {
    app: () => findApp(APP)!.setting.write(world, device, data),
    childLock: () => write(OptionID.SysCoreChildlockSettingEnable, data.enable),
    duration: () => {
      const before = world.settingValues.get(device, OptionID.SysCoreTimeTempAdd)?.value as ExtraTime | undefined;
      const isForWholeDay = world.devices.some(({ uid, codeName }) => uid === device && codeName === 'vlkh1pro');
      // Time counts towards the sum if it was given on the same day. With 600 seconds from today,
      // 900 more make 1500; if the 600 are from yesterday, or the model is the one named above,
      // the result is 900.
      const given = !isForWholeDay && before?.day === day ? before.sec : 0;
      write(OptionID.SysCoreTimeTempAdd, { day, sec: given + Number(data.temporaryDuration) });
    },
    // Agreeing switches the protection off whatever the data says, which also removes the device's
    // other open request for it, if there were one.
    eyeProtection: () => write(OptionID.SysCoreTimeEyeProtectionEnable, false),
    periods: () => {
      write(OptionID.SysCoreTimeWorkdayEnable, data.workday);
      write(OptionID.SysCoreTimeWorkdayTimes, data.workTimes);
      write(OptionID.SysCoreTimeWeekendEnable, data.weekend);
      write(OptionID.SysCoreTimeWeekendTimes, data.weekendTimes);
    },
    // Nothing is written for this kind: the agreement shows in the request's status alone.
    resourceSwitch: () => {},
    search: () => findApp('377')!.setting.write(world, device, { isShow: data.enable }),
    video: () => write(OptionID.SysCoreVideoTimeSetting, data),
  };
  grants[kind]();
}
