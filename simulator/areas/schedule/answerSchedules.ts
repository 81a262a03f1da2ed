/*
 * Registers the server's answers for the week plan: the day's list, adding, editing, deleting and
 * clearing, the types on offer, and starting a course again. Plan entries and alarms appear mixed
 * in a day's list but are stored apart, so an edit or a deletion first asks isPlanned where its
 * uid belongs. The state itself is kept by planOf, the alarm list, the guard rules and the
 * courses; the handlers here only pass requests on to them or change them in place.
 */
import { accountPaths } from '@/account/api/accountPaths';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { schedulePaths } from '@/domain/weekPlan/schedulePaths';
import { ScheduleApi } from '@/schedule/api/ScheduleApi';
import { samplePicture } from '../../media/sampleMedia';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import type { World } from '../../world/World';
import { findCourse } from '../edify/courses';
import { rulesOf } from '../guard/rules';
import { planOf, removeAlarmDay, removeSchedule, saveAlarm, saveSchedule, scheduleOfDay, todayOf } from './schedules';

/**
 * Each name is also what the type's sample picture is made from, and the type app alone gets a
 * notice that leads to the device's app page.
 */
const TYPES: [type: string, name: string, info: string][] = [
  ['edify_course', '熏听课程', '每天听一点，慢慢就会了'],
  ['我收藏的', '我收藏的', '到点就放收藏的专辑'],
  ['book', '绘本', '睡前一起读一本'],
  ['reread', '复读', '反复听，跟着说'],
  ['punch_course', '打卡课程', '和小伙伴一起坚持'],
  ['Mirelo学', 'Mirelo学', '每天十分钟，记得牢'],
  ['中文教材', '中文教材', '跟着课本听课文'],
  ['闹钟', '闹钟', '起床、出门、睡觉都提醒'],
  ['app', '应用', '到点打开一个应用'],
];

/**
 * Decides between plan and alarm list. A uid found in neither is treated as an alarm, and the
 * alarm functions then refuse it with 404.
 */
const isPlanned = (world: World, deviceId: string | undefined, uid: unknown): boolean =>
  planOf(world, deviceId).list.some((schedule) => schedule.uid === Number(uid));

/** During a pause the device doesn't remind of what is left of the day. */
function todaysSchedules(world: World, deviceId: string | undefined) {
  const schedules = scheduleOfDay(world, deviceId, todayOf(world, deviceId));
  // In seconds, unlike Date.now(). A negative stamp is a pause without an end.
  const until = rulesOf(world, deviceId).schedulePauseDeadlineStamp;
  // No pause is running if the stamp is zero or already past. Otherwise each entry without a
  // status is shown as paused, while one that is done keeps its 已完成.
  if (until >= 0 && until <= Date.now() / 1000) return schedules;
  return schedules.map((schedule) => ({ ...schedule, statusInfo: schedule.statusInfo || '已暂停' }));
}

/**
 * Today's list is empty while the world has no current device, whichever deviceId the query names.
 */
export function answerSchedules(server: SimulatedServer): void {
  server
    .on(
      'GET',
      accountPaths.GET_TODAY_SCHEDULES,
      answer(({ query: { deviceId }, world }) => (world.currentDeviceId ? todaysSchedules(world, deviceId) : [])),
    )
    .on(
      'GET',
      schedulePaths.GET_MIRELO_SCHEDULE,
      answer(({ query: { deviceId, weekday, noAlarm }, world }) =>
        scheduleOfDay(world, deviceId, Number(weekday), noAlarm === 'true'),
      ),
    )
    .on(
      'POST',
      schedulePaths.POST_SCHEDULEALARM_ADD,
      answer(({ query: { deviceId }, body, world }) => saveSchedule(world, deviceId, body)),
    )
    .on(
      'POST',
      schedulePaths.POST_SCHEDULEALARM_EDIT,
      answer(({ params, query: { deviceId }, body, world }) =>
        isPlanned(world, deviceId, params.uid)
          ? saveSchedule(world, deviceId, body, Number(params.uid))
          : saveAlarm(world, deviceId, body, params.uid),
      ),
    )
    .on(
      'POST',
      schedulePaths.POST_SCHEDULE_DELETE,
      answer(({ params, query: { deviceId, weekday }, world }) =>
        (isPlanned(world, deviceId, params.uid) ? removeSchedule : removeAlarmDay)(
          world,
          deviceId,
          Number(params.uid),
          Number(weekday ?? 0),
        ),
      ),
    )
    .on(
      'POST',
      guardPaths.POST_SCHEDULE_CLEAR,
      answer(({ query: { deviceId }, world }) => {
        // Only the list is replaced: nextId goes on counting, so new entries don't reuse the uids
        // it gave before, and alarms stay because they aren't part of the plan.
        planOf(world, deviceId).list = [];
      }),
    )
    .on(
      'GET',
      schedulePaths.GET_SCHEDULE_TYPE_LIST,
      answerTo(ScheduleApi.getScheduleTypes, () =>
        TYPES.map(([type, name, info]) => ({
          type,
          name,
          info,
          bgUrl: samplePicture('panel', name),
          ...(type === 'app' && {
            noticeJump: { notice: '需要先在设备上安装应用', jump: { code: 'DeviceAppManage', params: {} } },
          }),
        })),
      ),
    )
    .on(
      'GET',
      schedulePaths.GET_SETTINGS_PORTAL,
      answerTo(ScheduleApi.getSettingPortal, () => ({ name: '设置', jump: { code: 'ScheduleSetting', params: {} } })),
    )
    .on(
      'GET',
      schedulePaths.GET_EDIFY_FINISHED_OPERATE_PROFILE,
      answerTo(ScheduleApi.getEdifyFinishedOPerate, () => ({ replacedTypes: ['album', 'course'], denyReplace: false })),
    )
    .on(
      'POST',
      schedulePaths.GET_EDIFY_AGAIN_START,
      answer(({ params, query: { deviceId }, world }) => {
        // Progress is kept with the course and the finished mark with the plan's content, so both
        // have to be reset for the course to start over.
        findCourse(world, deviceId, params.courseId).learnDays = 0;
        for (const { content } of planOf(world, deviceId).list) {
          // The comparison is with content.uid, the course; the entry's own uid is the course's
          // alarmId.
          if (content.uid === Number(params.courseId)) delete content.status;
        }
      }),
    );
}
