/*
 * Sends what concerns a course from its first setting up to its end: contents, joining, lessons,
 * changes and removal. While a course is being set up, its contents are gathered under the number
 * from getEdifySessionInit, and the calls with a CourseTarget work on what that target names. Once
 * it has joined, its courseId stands in the path or the query. Calculations and previews go
 * through postQuestion, because they need a body but bring an answer to show; changes go through
 * post. Some address keys, such as GET_EDIFY_COURSE_DETAIL, come into edifyPaths from coursePaths.
 */
import { type CourseSlots, completeSlots } from '@/domain/weekPlan/CourseSlot';
import { postDeleteSchedule } from '@/domain/weekPlan/postDeleteSchedule';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { CourseTarget } from '../records/CourseTarget';
import type { EdifyContentModel, EdifyResourceModel } from '../records/courseContents';
import type { EdifyAlbumScheduleModel, EdifyAlbumScheduleResourceModel } from '../records/EdifyAlbumScheduleModel';
import type { EdifyCoursePlanModel } from '../records/EdifyCoursePlanModel';
import type { EdifyCourseSettingsModel } from '../records/EdifyCourseSettingsModel';
import type { EdifyCourseDetailModel } from '../records/EdifyDetailModels';
import type { EdifyTrackModel } from '../records/EdifyTrackModel';
import type { HistoryEntry } from '../records/HistoryEntry';
import { edifyPaths } from './paths';

/**
 * Undefined is a possible answer here and in the two types below, so a page has to cope with
 * having no rows at all.
 */
type Days = Sent<EdifyAlbumScheduleModel>[] | undefined;
type DayTracks = Sent<EdifyAlbumScheduleResourceModel>[] | undefined;
type Contents = { resources?: Sent<EdifyResourceModel>[]; contents?: Sent<EdifyContentModel>[] } | undefined;
/** One record for all pages that read a course. */
type StoredCourse = EdifyCourseDetailModel & EdifyCourseSettingsModel & EdifyCoursePlanModel;

/** Courses that the server keeps: each has its own settings and times, and the server works out the lessons. */
export const courseCalls = {
  /** Contents can be gathered and ordered under this number before there is a course. */
  getEdifySessionInit: () => get<number>(getUserApi(edifyPaths.GET_EDIFY_SESSION_INIT)),
  /** When the device's courses play, as a rule without the one that is going to be replaced. */
  getEdifyCourseSchedues: async (query: { skipContentId?: Id; skipRemindType?: string } = {}) => {
    // Only the data is rebuilt, with the slots of each course passed through completeSlots; the
    // rest of the answer stays as it came. Without data the result has none either, which callers
    // can tell from an empty list.
    const answer = await getIfAny<CourseSlots[]>(getUserApi(edifyPaths.GET_EDIFY_COURSES_SCHEDULES, {}, query));
    return {
      ...answer,
      data: answer.data?.map((course) => ({ ...course, schedules: completeSlots(course.schedules) })),
    };
  },
  // The course number goes into the query, next to the optional deleted, since the target is
  // spread there and the template gets no values.
  getEdifyCourseDetail: (target: { courseId: Id }, query: { deleted?: boolean } = {}) =>
    get<Sent<StoredCourse>>(getUserApi(edifyPaths.GET_EDIFY_COURSE_DETAIL, {}, { ...target, ...query })),

  postEdifyCourseJoin: (body: object) => post(getUserApi(edifyPaths.POST_EDIFY_COURSE_JOIN), body),
  // The target is passed twice: it fills {courseId} in the path and is repeated in the query.
  postEdifyCourseRestartJoin: (target: { courseId: Id }, body: object) =>
    post(getUserApi(edifyPaths.POST_EDIFY_COURSE_RESTART_JOIN, target, target), body),
  // The number is that of the course which gives way; the new one is described in the body. To put
  // album 4519 in the place of course 63, this posts to courses/63/replace with sourceId 4519.
  postEidfyCourseRepace: (courseId: Id, body: object) =>
    post(getUserApi(edifyPaths.POST_EDIFY_COURSE_PLACE, { courseId }), body),
  /** The settings stand in the address, too: older servers read them there. */
  postEdifyCourseDetailAdjust: (courseId: Id, body: object) =>
    post(getUserApi(edifyPaths.GET_EDIFY_COURSE_DETAIL_ADJUST, { courseId }, body), body),
  /** Ends a course by taking its schedule out of the device's plan. */
  postDeleteSchedule: (alarmId: Id) => postDeleteSchedule(alarmId, {}),
  getEdifyHistory: (query: QueryParams) =>
    getIfAny<{ datas?: HistoryEntry[]; count?: number }>(getUserApi(edifyPaths.GET_EDIFY_HISTORY, {}, query)),

  // ---- Lessons ----
  postCalcMaxNewLearningNum: (body: object) =>
    postQuestion<number>(getUserApi(edifyPaths.POST_CALC_MAX_NEW_LEARNINGNUM), body),
  /** How the days of a course would be that has not been joined. */
  postEdifyLessonsPreview: (target: CourseTarget, body: object) =>
    postQuestion<Days>(getUserApi(edifyPaths.POST_EDIFY_LESSONS_PREVIEW, {}, target), body),
  // Takes no target, so the body must hold everything that the tips depend on.
  postEdifyLessonsTips: (body: object) =>
    postQuestion<{ tips?: string[] }>(getUserApi(edifyPaths.POST_EDIFY_LESSONS_TIPS), body),
  // Sent as a POST although the key begins with GET. The path takes the courseId alone, while the
  // query repeats it together with deleted.
  postEdifyCourseLesson: (target: { courseId: Id; deleted?: boolean }, body: object) =>
    postQuestion<Days>(getUserApi(edifyPaths.GET_EDIFY_COURSE_LESSON, { courseId: target.courseId }, target), body),
  postEdifyLessonsDayPreview: (target: CourseTarget, body: { contents: object[] }) =>
    postQuestion<DayTracks>(getUserApi(edifyPaths.POST_EDIFY_LESSONS_DAY_PREVIEW, {}, target), body),
  // For a course that exists, so its number is in the path; the preview above names its target in
  // the query instead. The type allows no other value for deleted than true.
  postEdifyLessonsDay: (courseId: Id, body: { contents: object[]; deleted: true }) =>
    postQuestion<DayTracks>(getUserApi(edifyPaths.POST_EDIFY_LESSONS_DAY, { courseId }), body),
  // Weekday and time together pick out one lesson, since a course can have several times in a
  // week.
  getEdifyCourseDetailAlums: (courseId: Id, query: { weekday: number; time: string }) =>
    getIfAny<Sent<EdifyTrackModel>[]>(getUserApi(edifyPaths.GET_EDIFY_COURSE_DETAIL_ALUM, { courseId }, query)),

  // ---- Contents ----
  getEdifyCourseCount: (target: CourseTarget) =>
    get<number>(getUserApi(edifyPaths.GET_EDIFY_CONTENTS_COUNT, {}, target)),
  getEdifyCourseContents: (target: CourseTarget) =>
    getIfAny<Contents>(getUserApi(edifyPaths.GET_EDIFY_CONTENTS, {}, target)),
  // Reads one page of the tracks, with the count of all in the answer; getEdifyCourseContents
  // takes no offset or limit.
  getEdifyCourseContentsList: (target: CourseTarget, query: { offset: number; limit: number }) =>
    getIfAny<{ datas?: Sent<EdifyTrackModel>[]; count?: number }>(
      getUserApi(edifyPaths.GET_EDIFY_COURSE_CONTENTS_LIST, {}, { ...target, ...query }),
    ),
  getEdifyContentsLockState: (query: { resourceType: string; resourceId: Id }) =>
    get<{ tips?: string; state?: string }>(getUserApi(edifyPaths.GET_EDIFY_CONTENTS_LOCK_STATE, {}, query)),
  postEdifyContentAdd: (body: object) => post(getUserApi(edifyPaths.POST_EDIFY_CONTENTS_ADD), body),
  // The path has no place for a course or a session, so the body has to say whose contents are
  // meant. The same holds for the two sorting calls below.
  postEdifyContentsRemove: (body: object) => post(getUserApi(edifyPaths.POST_EDIFY_CONTENTS_REMOVE), body),
  postEdifyContentsSort: (body: object) => post(getUserApi(edifyPaths.POST_EDIFY_CONTENTS_SORT), body),
  // Answers with contents to show in the new order; postEdifyContentsSort is the one that saves an
  // order.
  postEdifyContentsSortPreview: (body: object) =>
    postQuestion<Contents>(getUserApi(edifyPaths.POST_EDIFY_CONTENTS_SORT_PREVIEW), body),
};
