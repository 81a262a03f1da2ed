import type { Id } from '@/framework/records/Id';
import { EdifyApi } from '../api/EdifyApi';

/** For the question when the device's courses play: the times of the one that ends are free. */
export const withoutCourse = (endCourseId: Id) =>
  Number(endCourseId) > 0 ? { skipContentId: endCourseId, skipRemindType: 'edify_course' } : {};

/** New courses join the device's plan, or take the place of a finished one. */
export const joinCourses = (body: object, endCourseId: Id): Promise<object> =>
  Number(endCourseId) > 0 ? EdifyApi.postEidfyCourseRepace(endCourseId, body) : EdifyApi.postEdifyCourseJoin(body);
