import type { CourseSlot, CourseSlots, SlotConflict } from '@/domain/weekPlan/CourseSlot';
import { EdifyTableUtil, secondsOf } from '@/domain/weekPlan/EdifyTableUtil';
import { type BaseController, type Failure, type Loaded, LoadedValue, SharedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { EdifyApi } from '../api/EdifyApi';
import { EdifyCourseSettingsModel } from '../records/EdifyCourseSettingsModel';
import { keepLearning, lessonDaysOf } from '../records/learning';

type Course = EdifyCourseSettingsModel;
export type CourseChanges = Partial<Course> & { duration?: number };

const shared = new SharedValue<Course>();

/** A course of the device by its id, as all pages know it that show or change it. */
export const courseSettings = (
  page: BaseController,
  show: (loaded: Loaded<Course>) => void = () => {},
): LoadedValue<Course, string> =>
  new LoadedValue<Course, string>(page, {
    load: async (courseId) =>
      EdifyCourseSettingsModel.entityWithObject((await EdifyApi.getEdifyCourseDetail({ courseId })).data),
    show,
    shared,
  });

/** Sends what has changed, its times always as a whole. */
export async function writeCourse(
  course: Course,
  courseId: Id,
  { duration, ...changes }: CourseChanges,
): Promise<Course> {
  const schedules = changes.schedules?.map(({ conflictTimeArr: _found, ...slot }) => slot);
  const newLearningWeekdays = keepLearning(course.newLearningWeekdays, lessonDaysOf(schedules ?? []));
  const settings = { ...(newLearningWeekdays !== course.newLearningWeekdays && { newLearningWeekdays }), ...changes };
  const body = { ...settings, ...(schedules && { schedules }), ...(duration !== undefined && { duration }) };
  await EdifyApi.postEdifyCourseDetailAdjust(courseId, body);
  return EdifyCourseSettingsModel.copy(course, settings);
}

export const TIME_TAKEN = '当前选择时间段与熏陶课表有冲突，请修改';

/** Where a lesson would collide if it were changed like this. Unlike a new one, it may begin as another one ends. */
export function findCollisions(courses: readonly CourseSlots[], slot: CourseSlot): SlotConflict[] {
  const endsThen = ({ startTime, duration }: CourseSlot): boolean =>
    duration > 0 && secondsOf(startTime) + duration === secondsOf(slot.startTime);
  const others = courses.flatMap(({ schedules = [] }) => schedules).filter((other) => !endsThen(other));
  return EdifyTableUtil.compareCourseCells([{ schedules: others }], slot);
}

/** A course can't play two lessons at once. */
export const collides = (slot: CourseSlot, others: CourseSlot[]): boolean =>
  findCollisions([{ schedules: others }], slot).length > 0;

export function refuseTaken(slot: CourseSlot, others: CourseSlot[]): void {
  if (collides(slot, others)) throw { msg: TIME_TAKEN } satisfies Failure;
}

export const keyOfSlot = ({ startTime, weekdays }: CourseSlot): string =>
  [startTime, ...[...weekdays].sort((one, other) => one - other)].join();
