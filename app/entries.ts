/*
 * Gathers the route tables of all areas under the names of their entries and registers each with
 * the framework. The same table gives the app its types: the parameters of all routes are merged
 * into AppRoutes, so a route added to a table is known to the jumps as well. The globals are
 * imported first because modules run in the order of their imports, and the route tables come
 * after them.
 */
import '@/framework/globals';
import { followDeviceZone } from '@/framework/device/deviceZone';
import type { ParamsOfRoutes, RouteTable } from '@/framework/entry/defineRoutes';
import { entryIndexFunc } from '@/framework/entry/entryIndexFunc';
import { accountRoutes } from './account/routes';
import { chatRoutes } from './chat/routes';
import { commonRoutes } from './common/routes';
import { bookRoutes } from './content/bookRoutes';
import { albumRoutes, searchRoutes } from './content/routes';
import { edifyRoutes } from './edify/routes';
import { difficultyRoutes } from './english/difficulty/routes';
import { memoryCourseRoutes } from './english/memorycourses/routes';
import { englishRoutes } from './english/routes';
import { groupRoutes } from './groups/routes';
import { growthMapRoutes } from './growthmap/routes';
import { guardRoutes } from './guard/routes';
import { netDiskRoutes } from './netdisk/routes';
import { pairingRoutes } from './pairing/routes';
import { dataPlanRoutes } from './phone/dataPlan/routes';
import { phoneRoutes } from './phone/routes';
import { recordNoteRoutes } from './recordnote/routes';
import { scheduleRoutes } from './schedule/routes';
import { settingRoutes, simpleModeRoutes } from './settings/routes';
import { coinRoutes, medalRoutes, missionRoutes, notificationRoutes, payRecordRoutes } from './store/routes';

/** Every entry that the host can open, with its routes. A screen's code is loaded when its route is first opened. */
export const entries = {
  vlk: { ...commonRoutes, ...bookRoutes },
  account: { ...accountRoutes, ...phoneRoutes },
  album: albumRoutes,
  chat: chatRoutes,
  edify: edifyRoutes,
  medal: medalRoutes,
  notification: notificationRoutes,
  payRecord: payRecordRoutes,
  growthMap: growthMapRoutes,
  coin: { ...coinRoutes, ...missionRoutes },
  search: searchRoutes,
  english: englishRoutes,
  group: groupRoutes,
  schedule: scheduleRoutes,
  memoryCourse: memoryCourseRoutes,
  guard: guardRoutes,
  oled: dataPlanRoutes,
  difficultyLib: difficultyRoutes,
  baiduNet: netDiskRoutes,
  recordNote: recordNoteRoutes,
  config: pairingRoutes,
  setting: settingRoutes,
  simpleMode: simpleModeRoutes,
} satisfies Record<string, RouteTable>;

/**
 * Turns the union of tables into one type with all their routes. Each table becomes a function
 * that takes its routes, and inferring one parameter for all these functions yields the
 * intersection: from { a: A } | { b: B } comes { a: A } & { b: B }.
 */
type RoutesOfAll<Tables> = (Tables extends RouteTable ? (routes: ParamsOfRoutes<Tables>) => void : never) extends (
  routes: infer Routes,
) => void
  ? Routes
  : never;

declare module '@/framework/jumps/AppRoutes' {
  // Merged into the framework's own interface, so the framework needs no import from the screens.
  interface AppRoutes extends RoutesOfAll<(typeof entries)[keyof typeof entries]> {}
}

/** Not every start of the app needs them, but then at once. */
const loadSettingCalls = () =>
  require('./domain/deviceSettings/deviceSettingCalls') as typeof import('./domain/deviceSettings/deviceSettingCalls');

export function registerEntries(): void {
  // The module is required inside the callback, so registering alone doesn't load it; later calls
  // get the same loaded module.
  followDeviceZone(() => loadSettingCalls().readDeviceZone());
  // The key in the table is the very name that the entry is registered under, so renaming a key
  // changes what the host has to ask for.
  for (const [entryName, routeTable] of Object.entries(entries)) entryIndexFunc(routeTable)(entryName);
}
