/*
 * Pairs each alarm request with its path; alarmList.ts turns the list into AlarmItem records and
 * sends whole alarms back through the posts.
 */
import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { AlarmItem } from './AlarmItem';
import { schedulePaths } from './schedulePaths';

/** The device's alarms. */
export const alarmCalls = {
  getScheduleAlarmList: () => getIfAny<Sent<AlarmItem>[]>(getUserApi(schedulePaths.GET_SCHEDULE_ALARM_LIST)),
  postScheduleAddAlarm: (body: object) => post(getUserApi(schedulePaths.POST_SCHEDULE_ALARM_ADD), body),
  // The uid goes to getUserApi for the address, while writeAlarm supplies the complete alarm as
  // body.
  postScheduleEditAlarm: (uid: Id, body: object) =>
    post(getUserApi(schedulePaths.POST_SCHEDULE_ALARM_EDIT, { uid }), body),
  postScheduleDeleteAlarm: (uid: Id) => post(getUserApi(schedulePaths.POST_SCHEDULE_ALARM_DELETE, { uid })),
};
