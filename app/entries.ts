import '@/framework/globals';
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
import { withUnbuilt } from './unbuilt/withUnbuilt';

const areaRoutes = {
  ...commonRoutes,
  ...bookRoutes,
  ...accountRoutes,
  ...phoneRoutes,
  ...albumRoutes,
  ...edifyRoutes,
  ...searchRoutes,
  ...scheduleRoutes,
  ...guardRoutes,
  ...dataPlanRoutes,
  ...pairingRoutes,
  ...settingRoutes,
  ...simpleModeRoutes,
  ...chatRoutes,
  ...medalRoutes,
  ...missionRoutes,
  ...notificationRoutes,
  ...payRecordRoutes,
  ...growthMapRoutes,
  ...coinRoutes,
  ...englishRoutes,
  ...groupRoutes,
  ...memoryCourseRoutes,
  ...difficultyRoutes,
  ...netDiskRoutes,
  ...recordNoteRoutes,
};

declare module '@/framework/jumps/AppRoutes' {
  interface AppRoutes extends ParamsOfRoutes<typeof areaRoutes> {}
}

/** Every entry that the host can open, with its routes. A screen's code is loaded when its route is first opened. */
export const entries: Record<string, RouteTable> = {
  vlk: { ...commonRoutes, ...bookRoutes },
  account: { ...accountRoutes, ...phoneRoutes },
  album: albumRoutes,
  chat: withUnbuilt('chat', chatRoutes),
  edify: edifyRoutes,
  medal: withUnbuilt('medal', medalRoutes),
  notification: withUnbuilt('notification', notificationRoutes),
  payRecord: withUnbuilt('payRecord', payRecordRoutes),
  growthMap: withUnbuilt('growthMap', growthMapRoutes),
  coin: { ...withUnbuilt('mission', missionRoutes), ...withUnbuilt('coin', coinRoutes) },
  search: searchRoutes,
  english: withUnbuilt('english', englishRoutes),
  group: withUnbuilt('group', groupRoutes),
  schedule: scheduleRoutes,
  memoryCourse: withUnbuilt('memoryCourse', memoryCourseRoutes),
  guard: guardRoutes,
  oled: dataPlanRoutes,
  difficultyLib: withUnbuilt('difficultyLib', difficultyRoutes),
  baiduNet: withUnbuilt('baiduNet', netDiskRoutes),
  recordNote: withUnbuilt('recordNote', recordNoteRoutes),
  config: pairingRoutes,
  setting: settingRoutes,
  simpleMode: simpleModeRoutes,
};

export function registerEntries(): void {
  for (const [entryName, routeTable] of Object.entries(entries)) entryIndexFunc(routeTable)(entryName);
}
