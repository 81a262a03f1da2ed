import type { CourseSlot, CourseSlots } from '@/domain/weekPlan/CourseSlot';
import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import { type BaseController, LoadedValue } from '@/framework';
import { type Id, isSameId } from '@/framework/records/Id';
import { EdifyApi } from '../api/EdifyApi';
import { refuseTaken } from './courseSettings';
import { isSentBy } from './joinCourses';

/** A lesson isn't moved onto another course. */
export async function refuseClash(courseId: Id, moved: CourseSlot): Promise<void> {
  const { data = [] } = await EdifyApi.getEdifyCourseSchedues();
  const others = data.filter(({ uid }) => !isSameId(uid, courseId)).flatMap(({ schedules }) => schedules);
  refuseTaken(moved, others);
}

interface FreedCourses {
  /** A course that begins anew, or whose own times are changed. */
  courseId?: Id;
  /** A finished one whose place another one takes. */
  endCourseId?: Id;
}

/**
 * When the device's courses play: new times may not collide with these. What could not be read when the page opened is
 * read before something is saved: ask `need`.
 */
export const runningCourses = (
  page: BaseController,
  { courseId, endCourseId }: FreedCourses,
  show: () => void,
): LoadedValue<CourseSlots[]> => {
  const freed = new Set([String(courseId), String(endCourseId)]);
  const query = Number(endCourseId) > 0 ? { skipContentId: endCourseId, skipRemindType: 'edify_course' } : {};
  const running = new LoadedValue<CourseSlots[]>(page, {
    load: async () =>
      ((await EdifyApi.getEdifyCourseSchedues(query)).data ?? []).filter(
        (course) => !freed.has(String(course.uid)) && !isSentBy(page, course),
      ),
    show,
  });
  refreshAfterChange(page, running.refresh);
  return running;
};
