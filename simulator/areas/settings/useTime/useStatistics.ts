import { settingPaths } from '@/domain/deviceSettings/api/settingPaths';
import { sampleIcon } from '@/widgets/books/samplePictures';
import { answer } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { World } from '../../../world/World';
import { listInstalledApps } from '../apps/deviceApps';

const MINUTE = 60;

/** Which minutes of a day an app gets: another number for each day, always the same one. */
const minutesOf = (date: string, place: number): number => ((Number(date.slice(-2)) * 7 + place * 23) % 80) + 5;

function describeDay(date: string, world: World, deviceId?: string) {
  const apps = listInstalledApps(world, deviceId).map(({ entranceId, name, iconUrl }, index) => ({
    name,
    iconUrl,
    duration: minutesOf(date, index) * MINUTE,
    jump: { code: 'SettingAppTime', params: { entranceId } },
  }));
  const system = [{ name: '桌面', iconUrl: sampleIcon(7), duration: 4 * MINUTE }];
  if (apps.length === 0) return {};
  const groups = [
    { name: '学习应用', apps },
    { name: '系统应用', apps: system },
  ];
  const totalDuration = [...apps, ...system].reduce((sum, { duration }) => sum + duration, 0);
  return { totalDuration, groups };
}

export const answerUseStatistics = (server: SimulatedServer) =>
  server.on(
    'GET',
    settingPaths.GET_APP_USER_DURATION_STATISTIC,
    answer(({ query: { date = '', deviceId }, world }) => describeDay(date, world, deviceId)),
  );
