/*
 * Ties the page codes that `openPage` and `jump` use to their controllers, each behind a dynamic
 * import so that its module can load on demand. A code must match its callers' strings exactly.
 */
import { defineRoutes } from '@/framework/entry/defineRoutes';

/** Alarms and the schedule. */
export const alarmRoutes = defineRoutes({
  SettingScheduleAlarm: () => import('./schedule/SettingScheduleAlarmController'),
  SettingSchedule: () => import('./schedule/SettingScheduleController'),
  SettingScheduleFailList: () => import('./schedule/SettingScheduleFailListController'),
  SettingAlarm: () => import('./list/SettingAlarmController'),
  SettingAlarmAdd: () => import('./list/SettingAlarmAddController'),
  SettingAlarmChooseOption: () => import('./list/SettingAlarmChooseOptionController'),
});
