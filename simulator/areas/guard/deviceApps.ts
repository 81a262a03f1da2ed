/*
 * Shows parents the apps on a device with their use and limits, and takes changes to them. Limits
 * live in each app's own setting, which is read and written here without a second copy, so a
 * change shows in the next answer. Use comes from the log of the last seven days. The extra
 * settings are the one thing this module stores itself, separately for each device.
 */
import type { DeviceAppDetail, ExtraSetting, LimitStatus } from '@/domain/deviceApps/DeviceApp';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import type { ApkChange } from '@/guard/api/appCalls';
import { GuardApi } from '@/guard/api/GuardApi';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { deviceTime } from '../../world/clocks';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { appsOn, type DeviceApp } from '../settings/apps/deviceApps';
import { useOf } from '../settings/apps/useLog';

const HOUR = 3600;

/**
 * limit writes these numbers and limitOf translates them back by hand, so both must change
 * together. The order here is also the order of the choices that parents see.
 */
const LIMITS: Record<LimitStatus, { name: string; limitType: number }> = {
  NO_LIMIT: { name: '自由使用', limitType: 0 },
  DURATION_LIMIT: { name: '限时使用', limitType: 2 },
  FORBIDDEN: { name: '禁止使用', limitType: 1 },
};
const STATUSES = Object.keys(LIMITS) as LimitStatus[];

/** What can be set in the apps themselves. */
const extraSettingsOf = rememberByDevice(
  () =>
    new Map<string, ExtraSetting[]>([
      [
        'com.velko.netdisk',
        [
          { type: 'wifiOnly', name: '仅在Wi-Fi下播放', info: '避免消耗流量' },
          { type: 'autoNext', name: '自动播放下一集', info: '播完一集后接着播放' },
        ].map((setting, index) => ({ ...setting, type: 'bool', boolValue: index === 0 })),
      ],
      [
        'com.velko.music',
        [
          {
            type: 'multi',
            name: '推荐屏蔽',
            info: '选择不让孩子看到的推荐内容',
            options: ['流行歌曲', '直播', '短视频', '评论'].map((name, index) => ({ name, chosen: index > 1 })),
          },
        ],
      ],
    ]),
);

/**
 * Seconds are cut off and empty parts left out: 5400 gives 1小时30分钟, 3600 gives 1小时. Below a minute
 * it says 0分钟, so the text is never empty.
 */
function textOf(seconds: number): string {
  const [hours, minutes] = [Math.floor(seconds / HOUR), Math.floor((seconds % HOUR) / 60)];
  return [hours && `${hours}小时`, (minutes || !hours) && `${minutes}分钟`].filter(Boolean).join('');
}

/** How long the child has used the app on each of the last seven days, the latest first. */
const usesOf = (world: World, app: DeviceApp): number[] =>
  Array.from({ length: 7 }, (_, day) => useOf(world, app, deviceTime(world).subtract(day, 'day')));

/**
 * Adds up the seconds first and words them afterwards; adding rounded minutes would lose up to a
 * minute each day.
 */
const wholeUse = (world: World, app: DeviceApp): string =>
  textOf(usesOf(world, app).reduce((sum, seconds) => sum + seconds, 0));

/**
 * Every limitType other than 0 and 1 counts as a limit by duration. The working day's duration
 * speaks for the whole week, and an hour takes the place of a duration of 0, so there is a value
 * to offer even for apps without such a limit.
 */
function limitOf({ setting }: DeviceApp, world: World, deviceId?: string): { status: LimitStatus; seconds: number } {
  const { limitType, useDuration } = setting.read(world, deviceId);
  const status = limitType === 0 ? 'NO_LIMIT' : limitType === 1 ? 'FORBIDDEN' : 'DURATION_LIMIT';
  return { status, seconds: useDuration.workday || HOUR };
}

/**
 * The short form for the list. The duration is included under any status, but only worded when it
 * is the limit in force.
 */
function describe(app: DeviceApp, world: World, deviceId?: string) {
  const { status, seconds } = limitOf(app, world, deviceId);
  return {
    packName: app.entrancePackName,
    apkName: app.name,
    iconUrl: app.iconUrl,
    durationLimit: seconds,
    info: wholeUse(world, app),
    useLimit: status === 'DURATION_LIMIT' ? `每天${textOf(seconds)}` : LIMITS[status].name,
  };
}

/**
 * The whole form for the detail page. usesOf counts days back from today just as the dates here
 * do, so index 0 is today in both and each use stands beside its own date. Only the choice of a
 * limit by duration carries the seconds.
 */
function describeWhole(app: DeviceApp, world: World, deviceId?: string): Omit<DeviceAppDetail, 'original'> {
  const { status, seconds } = limitOf(app, world, deviceId);
  return {
    iconUrl: app.iconUrl,
    apkName: app.name,
    countDays: '近七天累计使用',
    useDuration: wholeUse(world, app),
    dayStatistics: usesOf(world, app).map((use, day) => ({
      date: deviceTime(world).subtract(day, 'day').format('MM月DD日'),
      dateDuration: textOf(use),
    })),
    useLimitOptions: STATUSES.map((each) => ({
      status: each,
      statusName: LIMITS[each].name,
      chosen: each === status,
      ...(each === 'DURATION_LIMIT' && { durationLimit: seconds }),
    })),
    extraSettingList: extraSettingsOf(world, deviceId).get(app.entrancePackName) ?? [],
  };
}

function limit(
  app: DeviceApp,
  world: World,
  deviceId: string | undefined,
  status: LimitStatus,
  seconds?: number,
): void {
  const { limitType } = LIMITS[status];
  // Without seconds, or with 0, no duration is part of the write. A given one goes to working days
  // and weekends alike, since parents choose a single value.
  app.setting.write(world, deviceId, {
    limitType,
    ...(seconds && { useDuration: { workday: seconds, weekend: seconds } }),
  });
}

/** The apps on the device, as the parents limit them. The setting pages know the same limits. */
export function answerDeviceApps(server: SimulatedServer): void {
  const { world } = server;
  // Searches only what this device has; the same package on another device does not count.
  const find = (packName: string, deviceId?: string): DeviceApp => {
    const app = appsOn(world, deviceId).find(({ entrancePackName }) => entrancePackName === packName);
    if (!app) throw new Refusal('设备上没有该应用', 404);
    return app;
  };

  server
    .on(
      'GET',
      guardPaths.GET_APK_SETTING_LIST,
      answerTo(GuardApi.getApkSetting, ({ params, query: { deviceId, offset, limit: count } }) => {
        // The status is worked out from the setting for every app before paging, so the count
        // covers all that match. The query's limit is renamed because limit is a function here.
        const found = appsOn(world, deviceId).filter((app) => limitOf(app, world, deviceId).status === params.status);
        const datas = found.slice(Number(offset), Number(offset) + Number(count));
        return { datas: datas.map((app) => describe(app, world, deviceId)), count: found.length };
      }),
    )
    .on(
      'GET',
      guardPaths.GET_APK_SETTING_DETAIL,
      answer(({ params: { packName = '' }, query: { deviceId } }) =>
        describeWhole(find(packName, deviceId), world, deviceId),
      ),
    )
    .on<ApkChange>(
      'POST',
      guardPaths.POST_APK_SETTING_MODIFY,
      answerTo(
        GuardApi.postAPKSETTINGMODIFY,
        ({ query: { deviceId }, body: { packName, extraSetting, useLimit, durationLimit } }) => {
          // Comes before any change, so that an unknown app is refused with nothing written.
          const app = find(packName, deviceId);
          // A duration sent without a status has no effect.
          if (useLimit) limit(app, world, deviceId, useLimit, durationLimit);
          const settings = extraSettingsOf(world, deviceId);
          const known = settings.get(packName) ?? [];
          // The setting of the same name is replaced whole, not merged, so the request must carry
          // all its fields. A name the app does not have changes nothing.
          if (extraSetting) {
            settings.set(
              packName,
              known.map((each) => (each.name === extraSetting.name ? extraSetting : each)),
            );
          }
          return 1;
        },
      ),
    )
    .on<{ packNames: string[]; useLimit: LimitStatus }>(
      'POST',
      guardPaths.POST_APK_SETTING_BATCH_MODIFY,
      answer(({ query: { deviceId }, body: { packNames, useLimit } }) => {
        // The apps are limited one after another: if a name is unknown, those before it keep the
        // new limit and the rest are not reached. No duration is passed on here.
        for (const packName of packNames) limit(find(packName, deviceId), world, deviceId, useLimit);
      }),
    );
}
