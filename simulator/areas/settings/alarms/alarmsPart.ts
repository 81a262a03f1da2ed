import { settingPaths } from '@/domain/deviceSettings/api/settingPaths';
import { answer } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { SimulatedArea } from '../../SimulatedArea';
import { addAlarm, changeAlarm, listAlarms, removeAlarm } from './alarms';

const answerAlarms = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_SCHEDULE_ALARM_LIST,
      answer(({ query: { deviceId }, world }) => listAlarms(world, deviceId)),
    )
    .on(
      'POST',
      settingPaths.POST_SCHEDULE_ALARM_ADD,
      answer(({ query: { deviceId }, body, world }) => addAlarm(world, deviceId, body as never)),
    )
    .on(
      'POST',
      settingPaths.POST_SCHEDULE_ALARM_EDIT,
      answer(({ params, query: { deviceId }, body, world }) => changeAlarm(world, deviceId, params.uid, body)),
    )
    .on(
      'POST',
      settingPaths.POST_SCHEDULE_ALARM_DELETE,
      answer(({ params, query: { deviceId }, world }) => removeAlarm(world, deviceId, params.uid)),
    );

/** Alarms and the schedule. */
export const alarmsPart = {
  answers: [answerAlarms],
  exampleParams: { SettingAlarmChooseOption: { selectIDS: [2, 4, 6] } },
} satisfies SimulatedArea;
