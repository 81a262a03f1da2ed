import '@/framework/globals';
import type { RouteTable } from '@/framework/entry/defineRoutes';
import { entryIndexFunc } from '@/framework/entry/entryIndexFunc';
import { accountRoutes } from './account/routes';
import { commonRoutes } from './common/routes';
import { pairingRoutes } from './pairing/routes';
import { settingRoutes } from './settings/routes';
import { unbuiltRoutes } from './unbuilt/unbuiltRoutes';

const unbuilt = (entryName: string): RouteTable =>
  Object.fromEntries(
    (unbuiltRoutes[entryName] ?? []).map((routeName) => [
      routeName,
      async () => ({ [`${routeName}Controller`]: (await import('./unbuilt/UnbuiltController')).UnbuiltController }),
    ]),
  );

/** Every entry that the host can open, with its routes. A screen's code is loaded when its route is first opened. */
export const entries: Record<string, RouteTable> = {
  vlk: { ...commonRoutes, ...unbuilt('vlk') },
  account: { ...accountRoutes, ...unbuilt('account') },
  album: unbuilt('album'),
  chat: unbuilt('chat'),
  edify: unbuilt('edify'),
  medal: unbuilt('medal'),
  mission: unbuilt('mission'),
  notification: unbuilt('notification'),
  payRecord: unbuilt('payRecord'),
  growthMap: unbuilt('growthMap'),
  coin: unbuilt('coin'),
  search: unbuilt('search'),
  english: unbuilt('english'),
  group: unbuilt('group'),
  schedule: unbuilt('schedule'),
  memoryCourse: unbuilt('memoryCourse'),
  guard: unbuilt('guard'),
  oled: unbuilt('oled'),
  difficultyLib: unbuilt('difficultyLib'),
  baiduNet: unbuilt('baiduNet'),
  recordNote: unbuilt('recordNote'),
  config: { ...pairingRoutes, ...unbuilt('config') },
  setting: { ...settingRoutes, ...unbuilt('setting') },
  simpleMode: unbuilt('simpleMode'),
};

export function registerEntries(): void {
  for (const [entryName, routeTable] of Object.entries(entries)) entryIndexFunc(routeTable)(entryName);
}
