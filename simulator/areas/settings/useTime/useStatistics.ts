/*
 * Tells how long the apps of a device were used on a day, in groups and in total. The durations of
 * the apps come from the use log, while the launcher has a fixed one and stands in a group of its
 * own.
 */
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { samplePicture } from '../../../media/sampleMedia';
import { answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { serverTime } from '../../../world/clocks';
import type { World } from '../../../world/World';
import { appsOn } from '../apps/deviceApps';
import { LAUNCHER_SECONDS, useOf } from '../apps/useLog';

function describeDay(date: string, world: World, deviceId?: string) {
  const apps = appsOn(world, deviceId).map((app) => ({
    name: app.name,
    iconUrl: app.iconUrl,
    duration: useOf(world, app, serverTime(date ?? Date.now())),
    jump: { code: 'SettingAppTime', params: { entranceId: app.entranceId } },
  }));
  const system = [{ name: '桌面', iconUrl: samplePicture('sign', '桌面'), duration: LAUNCHER_SECONDS }];
  // Without apps the answer is an empty object, so the launcher's time is not told alone.
  if (apps.length === 0) return {};
  const groups = [
    { name: '学习应用', apps: apps.filter(({ duration }) => duration > 0) },
    { name: '系统应用', apps: system },
  ];
  // An app with a duration of 0 is left out of its group but adds nothing here, so the total still
  // agrees with the groups.
  const totalDuration = [...apps, ...system].reduce((sum, { duration }) => sum + duration, 0);
  return { totalDuration, groups };
}

export const answerUseStatistics = (server: SimulatedServer) =>
  server.on(
    'GET',
    settingPaths.GET_APP_USER_DURATION_STATISTIC,
    answerTo(SettingApi.getAppUserDurationStatistic, ({ query: { date = '', deviceId }, world }) =>
      describeDay(date, world, deviceId),
    ),
  );
