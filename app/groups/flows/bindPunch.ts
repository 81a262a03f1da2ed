import { type BaseController, DJumpManager } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { BoundSchedule } from '../records/GroupDetailEntity';

interface GroupToBind {
  /** The run of a course that the child is in, or a daily course. */
  uid: Id;
  name: string;
  isDaily?: boolean;
}

/** The host's page that binds a card: the device punches in when it reads it. */
export const openCardBinding = (page: BaseController, { uid, name, isDaily = false }: GroupToBind): Promise<void> =>
  DJumpManager.doJump(
    {
      code: DJumpManager.NATIVE_QRCODE_SCAN_HOME_CODE,
      params: { type: isDaily ? 'dailyCourse' : 'punchCourse', uid, name },
    },
    page,
  );

/** Makes a schedule on which the device punches in, or shows the one that there is. */
export const openPunchSchedule = (
  page: BaseController,
  { uid, name }: GroupToBind,
  schedule?: BoundSchedule,
): Promise<void> =>
  Number(schedule?.uid)
    ? DJumpManager.doJump(
        { code: 'SchedulePlanList', params: { uid: schedule?.uid, weekday: schedule?.weekday } },
        page,
      )
    : DJumpManager.doJump({ code: 'ScheduleDetails', params: { type: 'punch_course', uid, name } }, page);
