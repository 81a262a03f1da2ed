import '@/framework/globals';
import type { RouteTable } from '@/framework/entry/defineRoutes';
import { entryIndexFunc } from '@/framework/entry/entryIndexFunc';
import { dataPlanRoutes } from './account/dataPlan/routes';
import { phoneRoutes } from './account/phone/routes';
import { accountRoutes } from './account/routes';
import { commonRoutes } from './common/routes';
import { bookRoutes } from './content/bookRoutes';
import { albumRoutes, searchRoutes } from './content/routes';
import { edifyRoutes } from './edify/routes';
import { guardRoutes } from './guard/routes';
import { pairingRoutes } from './pairing/routes';
import { scheduleRoutes } from './schedule/routes';
import { settingRoutes, simpleModeRoutes } from './settings/routes';
import { withUnbuilt } from './unbuilt/withUnbuilt';

/** Every entry that the host can open, with its routes. A screen's code is loaded when its route is first opened. */
export const entries: Record<string, RouteTable> = {
  vlk: withUnbuilt('vlk', commonRoutes, bookRoutes),
  account: withUnbuilt('account', accountRoutes, phoneRoutes),
  album: withUnbuilt('album', albumRoutes),
  chat: withUnbuilt('chat'),
  edify: withUnbuilt('edify', edifyRoutes),
  medal: withUnbuilt('medal'),
  mission: withUnbuilt('mission'),
  notification: withUnbuilt('notification'),
  payRecord: withUnbuilt('payRecord'),
  growthMap: withUnbuilt('growthMap'),
  coin: withUnbuilt('coin'),
  search: withUnbuilt('search', searchRoutes),
  english: withUnbuilt('english'),
  group: withUnbuilt('group'),
  schedule: withUnbuilt('schedule', scheduleRoutes),
  memoryCourse: withUnbuilt('memoryCourse'),
  guard: withUnbuilt('guard', guardRoutes),
  oled: withUnbuilt('oled', dataPlanRoutes),
  difficultyLib: withUnbuilt('difficultyLib'),
  baiduNet: withUnbuilt('baiduNet'),
  recordNote: withUnbuilt('recordNote'),
  config: withUnbuilt('config', pairingRoutes),
  setting: withUnbuilt('setting', settingRoutes),
  simpleMode: withUnbuilt('simpleMode', simpleModeRoutes),
};

export function registerEntries(): void {
  for (const [entryName, routeTable] of Object.entries(entries)) entryIndexFunc(routeTable)(entryName);
}
