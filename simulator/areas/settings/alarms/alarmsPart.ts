/*
 * Serves alarm requests out of the simulated world. Each handler takes the device's id from the
 * query and leaves the work to the functions of `alarms`, so no alarm state is kept here; edits
 * and deletions name the alarm by `params.uid`.
 */
import { schedulePaths } from '@/domain/weekPlan/schedulePaths';
import { SettingApi } from '@/settings/api/SettingApi';
import { answer, answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { SimulatedArea } from '../../SimulatedArea';
import { addAlarm, changeAlarm, listAlarms, removeAlarm } from './alarms';

const answerAlarms = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      schedulePaths.GET_SCHEDULE_ALARM_LIST,
      answerTo(SettingApi.getScheduleAlarmList, ({ query: { deviceId }, world }) => {
        const alarms = listAlarms(world, deviceId);
        // Without alarms the answer is undefined, not an empty array, so the caller has to cope
        // with missing data as well as with a list.
        return alarms.length > 0 ? alarms : undefined;
      }),
    )
    .on(
      'POST',
      schedulePaths.POST_SCHEDULE_ALARM_ADD,
      answer(({ query: { deviceId }, body, world }) => addAlarm(world, deviceId, body as never)),
    )
    .on(
      'POST',
      schedulePaths.POST_SCHEDULE_ALARM_EDIT,
      answer(({ params, query: { deviceId }, body, world }) => changeAlarm(world, deviceId, params.uid, body)),
    )
    .on(
      'POST',
      schedulePaths.POST_SCHEDULE_ALARM_DELETE,
      answer(({ params, query: { deviceId }, world }) => removeAlarm(world, deviceId, params.uid)),
    );

/** Alarms and the schedule. */
export const alarmsPart = {
  answers: [answerAlarms],
  exampleParams: { SettingAlarmChooseOption: { selectIDS: [2, 4, 6] } },
} satisfies SimulatedArea;
