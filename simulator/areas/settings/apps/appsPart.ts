/*
 * Connects the apps of `deviceApps` to the server and to the simulated device. Requests look an
 * app up by its entrance id, read or write its record for the device in the query, and answer with
 * its description. The device command goes by package name instead and works out the time left
 * from the app's settings and the use log.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { Consts } from '@/framework';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import type { SimulatedDevice } from '../../../device/SimulatedDevice';
import { answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { deviceTime } from '../../../world/clocks';
import type { World } from '../../../world/World';
import type { SimulatedArea } from '../../SimulatedArea';
import { answerAppPages } from './appPages';
import { apps, describeApp, findApp, listInstalledApps } from './deviceApps';
import { useOf } from './useLog';

/**
 * Turns a failed lookup into a 404 refusal, so the callers can use the app without a check of
 * their own.
 */
function findKnownApp(entranceId: unknown) {
  const app = findApp(entranceId);
  if (!app) throw new Refusal('没有找到该应用', 404);
  return app;
}

function answerApps(server: SimulatedServer): void {
  // One handler serves both POST paths below, since changing the search switch writes to the same
  // record as the other settings.
  const change = answerTo(SettingApi.postSettingApksModify, ({ query: { deviceId }, body, world }) => {
    // The lookup comes before the write, so an unknown id is refused with nothing stored.
    const app = findKnownApp(body.entranceId);
    app.setting.write(world, deviceId, body);
    // Described after the write, so that the answer carries the new values.
    return { ...describeApp(app, world, deviceId), isConfirmed: false };
  });
  server
    .on(
      'GET',
      settingPaths.GET_APP_SETTING_PROFILE,
      answerTo(SettingApi.getAppSettingProfile, ({ query: { entranceId, deviceId }, world }) =>
        describeApp(findKnownApp(entranceId), world, deviceId),
      ),
    )
    .on('POST', settingPaths.POST_SETTING_APKS_MODIFY, change)
    .on('POST', settingPaths.POST_SETTING_APK_SEARCH_MODIFY, change)
    .on(
      'GET',
      settingPaths.GET_DEVICE_INSTALLED_APP_LIST,
      answerTo(SettingApi.getDeviceInstalledAppList, ({ query: { deviceId }, world }) =>
        listInstalledApps(world, deviceId),
      ),
    );
}

/** How long an app can still be used today. */
function remainingToday(packageName: unknown, world: World): number | undefined {
  const app = apps.find(({ entrancePackName }) => entrancePackName === packageName);
  if (!app) return undefined;
  // The command brings no device id, so the settings are those of the world's current device.
  const { useDuration, temporaryDuration } = app.setting.read(world, world.currentDeviceId);
  // `day()` counts from Sunday as 0 to Saturday as 6.
  const isWeekend = [0, 6].includes(deviceTime(world).day());
  // A temporary duration other than 0 replaces the day's own one and isn't added to it: with 600
  // set, an app with 1800 on workdays is allowed 600 seconds.
  const allowed = temporaryDuration || (isWeekend ? useDuration.weekend : useDuration.workday);
  // In seconds, and never below 0: 1800 allowed and 900 used leave 900, while 2100 used leave 0.
  return Math.max(0, allowed - useOf(world, app));
}

const addAppCommands = (device: SimulatedDevice, world: World) =>
  device.on(Consts.MQTT_CMD.GETAPPREMAINTIME, ({ packageName }) => {
    const value = remainingToday(packageName, world);
    // Compared with undefined because 0 is a proper answer: the time is used up, but the app
    // exists.
    return value === undefined ? { code: 404, msg: '设备上没有该应用' } : { code: 200, ext: { packageName, value } };
  });

/** The apps on the device and how the child may use them. */
export const appsPart = {
  answers: [answerApps, answerAppPages],
  commands: [addAppCommands],
  firstSettings: {
    [OptionID.SysPhotoMainBackupEnable]: true,
    [OptionID.SysLauncherPortalRecommend]: true,
    [OptionID.SysLauncherPortalRadio]: false,
    [OptionID.SysLauncherPortalMarket]: false,
    [OptionID.SysLauncherPortalAiQuota]: 100,
    [OptionID.SysLauncherPortalAiDisableRoles]: [64],
  },
  exampleParams: {
    SettingAppTime: { entranceId: '201' },
    SettingBaiduNet: { entranceId: '101' },
    SettingNeteaseCloud: { entranceId: '102' },
    SettingPhotoAlbum: { entranceId: '103' },
    SettingEmChat: { entranceId: '104' },
    SettingRecordNote: { entranceId: '560' },
  },
} satisfies SimulatedArea;
