/*
 * Keeps the school guard of each baby and answers the requests that read or change it. The guard
 * for today adds notices to the stored settings: they are chosen from a fixed list at each
 * request, by weekday and by the time on the current device. The address page writes into the same
 * record through schoolGuardOf.
 */
import { PhoneApi } from '@/domain/devicePhone/PhoneApi';
import { phonePaths } from '@/domain/devicePhone/phonePaths';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { deviceTime } from '../../world/clocks';
import { headStartOf } from '../../world/headStart';
import { rememberByDevice } from '../../world/remember';
import { currentBaby, currentDevice, type World } from '../../world/World';

/**
 * Remembered by baby, although the helper is named after devices. A baby without a head start gets
 * just its id and a guard that is off, because spreading false adds no fields.
 */
const guardsOf = rememberByDevice((world, babyId) => {
  const isKnown = headStartOf(world, babyId) !== undefined;
  return {
    babyId: Number(babyId),
    enable: isKnown,
    ...(isKnown && {
      wifiName: 'Tangtang-Home',
      homeDeadline: '18:30',
      amSchoolStart: '08:00',
      amSchoolEnd: '11:40',
      pmSchoolStart: '13:50',
      pmSchoolEnd: '16:30',
      familyAddress: '花园路12号3栋',
      schoolAddress: '花园路小学',
      weekDays: [1, 2, 3, 4, 5],
    }),
  };
});

/** The guard of a child's way to school. */
export const schoolGuardOf = (world: World, babyId: number | string = world.currentBabyId) => guardsOf(world, babyId);

/** On a day with school, the newest first. */
const NOTICES = [
  { noticeTime: '16:34', event: '已离开学校' },
  { noticeTime: '13:46', event: '已到达学校' },
  { noticeTime: '11:42', event: '已离开学校' },
  { noticeTime: '07:51', event: '已到达学校' },
];

export function answerSchoolGuard(server: SimulatedServer): void {
  server
    .on(
      'GET',
      phonePaths.GET_TODAY_GUARD_INFO,
      answerTo(PhoneApi.getTodayGuardInfo, ({ query, world }) => {
        // Without a babyId in the query, the default takes the current baby.
        const guard = schoolGuardOf(world, query.babyId);
        const now = deviceTime(world, world.currentDeviceId);
        // A guard that was never set up has no weekDays, so this is undefined and there are no
        // notices.
        const isSchoolDay = guard.weekDays?.includes(now.day());
        // Notices need a guard that is on, a device and a school day, all three.
        const notices = guard.enable && currentDevice(world) && isSchoolDay ? NOTICES : [];
        const { name } = currentBaby(world) ?? {};
        return {
          ...guard,
          notices: notices
            .filter(({ noticeTime }) => noticeTime <= now.format('HH:mm'))
            .map(({ noticeTime, event }) => ({ noticeTime, msg: `${name}${event}` })),
        };
      }),
    )
    .on(
      'GET',
      phonePaths.GET_LOCATION_GUARD_INFO,
      answerTo(PhoneApi.getLocationGuardInfo, ({ query, world }) => schoolGuardOf(world, query.babyId)),
    )
    .on(
      'POST',
      phonePaths.POST_BABY_GUARD_CONFIG,
      answer(({ query, body, world }) => {
        // Merges into the remembered record, so a body with just one changed field leaves the
        // others alone.
        Object.assign(schoolGuardOf(world, query.babyId), body);
      }),
    );
}
