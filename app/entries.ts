import '@/framework/globals';
import type { RouteTable } from '@/framework/entry/defineRoutes';
import { entryIndexFunc } from '@/framework/entry/entryIndexFunc';
import { accountRoutes } from './account/routes';
import { commonRoutes } from './common/routes';
import { bookRoutes } from './content/bookRoutes';
import { albumRoutes, searchRoutes } from './content/routes';
import { edifyRoutes } from './edify/routes';
import { guardRoutes } from './guard/routes';
import { pairingRoutes } from './pairing/routes';
import { dataPlanRoutes } from './phone/dataPlan/routes';
import { phoneRoutes } from './phone/routes';
import { scheduleRoutes } from './schedule/routes';
import { settingRoutes, simpleModeRoutes } from './settings/routes';
import { withUnbuilt } from './unbuilt/withUnbuilt';

/** Every entry that the host can open, with its routes. A screen's code is loaded when its route is first opened. */
export const entries: Record<string, RouteTable> = {
  vlk: { ...commonRoutes, ...bookRoutes },
  account: { ...accountRoutes, ...phoneRoutes },
  album: albumRoutes,
  chat: withUnbuilt('chat'),
  edify: edifyRoutes,
  medal: withUnbuilt('medal'),
  mission: withUnbuilt('mission'),
  notification: withUnbuilt('notification'),
  payRecord: withUnbuilt('payRecord'),
  growthMap: withUnbuilt('growthMap'),
  coin: withUnbuilt('coin'),
  search: searchRoutes,
  english: withUnbuilt('english'),
  group: withUnbuilt('group'),
  schedule: scheduleRoutes,
  memoryCourse: withUnbuilt('memoryCourse'),
  guard: guardRoutes,
  oled: dataPlanRoutes,
  difficultyLib: withUnbuilt('difficultyLib'),
  baiduNet: withUnbuilt('baiduNet'),
  recordNote: withUnbuilt('recordNote'),
  config: pairingRoutes,
  setting: settingRoutes,
  simpleMode: simpleModeRoutes,
};

export function registerEntries(): void {
  for (const [entryName, routeTable] of Object.entries(entries)) entryIndexFunc(routeTable)(entryName);
}
