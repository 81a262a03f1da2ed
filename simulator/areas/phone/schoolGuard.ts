import { PhoneApi } from '@/phone/api/PhoneApi';
import { phonePaths } from '@/phone/api/phonePaths';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { remember } from '../../world/remember';
import { currentBaby, currentDevice } from '../../world/World';

/** The guard of the child's way to school. */
export const schoolGuardOf = remember(({ isEmpty, currentBabyId }) => ({
  babyId: currentBabyId,
  enable: !isEmpty,
  ...(!isEmpty && {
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
}));

const NOTICES = [
  { noticeTime: '16:34', event: '已离开学校' },
  { noticeTime: '13:46', event: '已到达学校' },
  { noticeTime: '11:42', event: '已离开学校' },
  { noticeTime: '07:51', event: '已到达学校' },
];

export function answerSchoolGuard(server: SimulatedServer): void {
  const guard = () => schoolGuardOf(server.world);
  server
    .on(
      'GET',
      phonePaths.GET_TODAY_GUARD_INFO,
      answerTo(PhoneApi.getTodayGuardInfo, ({ world }) => ({
        ...guard(),
        notices: (guard().enable && currentDevice(world) ? NOTICES : []).map(({ noticeTime, event }) => {
          return { noticeTime, msg: `${currentBaby(world)?.name}${event}` };
        }),
      })),
    )
    .on(
      'GET',
      phonePaths.GET_LOCATION_GUARD_INFO,
      answerTo(PhoneApi.getLocationGuardInfo, () => guard()),
    )
    .on(
      'POST',
      phonePaths.POST_BABY_GUARD_CONFIG,
      answer(({ body }) => {
        Object.assign(guard(), body);
      }),
    );
}
