import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import { coursePaths } from './coursePaths';

interface ContentsTarget {
  /** Either a course that there is, */
  courseId?: Id;
  /** or one that is being set up. */
  sessionId?: Id;
  resourceType?: string;
  resourceId?: Id;
}

interface CourseContents extends ContentsTarget {
  /** A course that there is may begin again. */
  forceRestart?: boolean;
  /** The folders that the files come from. Those of others are named with their share. */
  resources: { uid: Id; name: string; type: string; shareInfo?: { uk: Id; shortUrl: string; spwd: string } }[];
  datas: { contentId: Id; name: string; contentPath: string; resourceType: string; resourceId: Id }[];
  /** The parent's account of the net disk. */
  uk?: Id;
}

/** Files that a listening course plays. */
export const courseContentCalls = {
  /** Contents can be gathered under this number before there is a course. */
  getEdifySessionInit: (_query: object = {}, _body: object = {}) =>
    get<number>(getUserApi(coursePaths.GET_EDIFY_SESSION_INIT)),
  getEdifyCourseDetail: (query: { courseId: Id }) =>
    get<{ learnDays?: number | null }>(getUserApi(coursePaths.GET_EDIFY_COURSE_DETAIL, {}, query)),
  getEdifyContents: (target: ContentsTarget) =>
    getIfAny<{ contents?: { uid: Id }[] }>(getUserApi(coursePaths.GET_EDIFY_CONTENTS, {}, target)),
  postEdifyContentAdd: (body: CourseContents) => post(getUserApi(coursePaths.POST_EDIFY_CONTENTS_ADD), body),
};
