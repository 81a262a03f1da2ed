import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion, remove } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PageRequest } from '@/widgets/lists/PagedList';
import type { PageAnswer } from '../../api/answers';
import type { CourseSubject } from '../records/CourseTag';
import type { KnowledgePoint, MemoryCourseGroupEntity } from '../records/KnowledgePoint';
import type { LearningModel } from '../records/LearningModel';
import type { CourseDetailEntity, MemoryCourseEntity } from '../records/MemoryCourseEntity';
import type { QuestionTypeGroup } from '../records/QuestionTypeGroup';
import { memoryCoursePaths as paths } from './paths';

/** The courses for the Memoro device, what the child learns of them, and how the device teaches it. */
export const MemoryCourseApi = {
  getCourseTags: (extra?: QueryParams) => getIfAny<Sent<CourseSubject[]>>(getUserApi(paths.GET_COURSE_TAGS, {}, extra)),
  postMemoryCourseList: (body: { tagIds: Id[]; subjectTagId: Id }, page: PageRequest) =>
    postQuestion<PageAnswer<MemoryCourseEntity>>(getUserApi(paths.POST_MEMORY_COURSE_LIST, {}, page), body),
  /** The status is one of `MODULE_MINE_MEMORY`. */
  getMemoryMineCourses: (status: number, page: PageRequest) =>
    getIfAny<PageAnswer<MemoryCourseEntity>>(getUserApi(paths.GET_MINE_MEMORY_COURSE_LIST, { status }, page)),

  /** The knowledge points by the types of questions that practise them. */
  getMemoryCourseInfo: (courseId: Id, page: PageRequest) =>
    getIfAny<PageAnswer<MemoryCourseGroupEntity>>(getUserApi(paths.GET_MEMORY_COURSE_INFO, { courseId }, page)),
  getMemoryCourseDoneWordList: (courseId: Id, page: PageRequest) =>
    getIfAny<PageAnswer<KnowledgePoint>>(getUserApi(paths.GET_MEMORY_DONE_WORD_LIST, { courseId }, page)),
  getMemoryCourseWordList: (courseId: Id, page: PageRequest) =>
    getIfAny<PageAnswer<KnowledgePoint>>(getUserApi(paths.GET_MEMORY_WORD_LIST, { courseId }, page)),

  postAddMemoryCourse: (body: { courseIds: Id[] }) => post(getUserApi(paths.POST_ADD_MEMORY_COURSE), body),
  /** The child learns nothing new in the course. What it has learned is still reviewed. */
  deleteMemoryCourse: (body: { courseId: Id }) => remove(getUserApi(paths.DELETE_MEMORY_COURSE), body),

  getMemoryCourseModel: (courseId: Id) =>
    get<Sent<LearningModel>>(getUserApi(paths.GET_MEMORY_COURSE_MODEL, { courseId })),
  /** Answers the model as it has become, with a new forecast. */
  setMemoryCourseModel: (body: { dailyLeaningCnt: number; modeId: Id; courseId: Id }) =>
    post<Sent<LearningModel>>(getUserApi(paths.POST_MEMORY_COURSE_SET), body),

  getMemoryCourseSetting: deviceSettingCalls.getMemoryCourseSetting,
  postMemoryCourseSetting: deviceSettingCalls.postMemoryCourseSetting,

  getMemoryCourseSubjectSetting: () =>
    getIfAny<Sent<QuestionTypeGroup[]>>(getUserApi(paths.GET_MEMORY_COURSE_SUBJECT_SETTING)),
  /** Answers whether the type was switched. */
  postMemoryCourseSubjectSetting: (body: { questionType: Id; choose: boolean }) =>
    post<boolean>(getUserApi(paths.GET_MEMORY_COURSE_SUBJECT_SETTING), body),

  /** Deletes what the child has learned in a course. Answers whether that was done. */
  postMemoryCourseStopReview: (body: { courseId: Id; stopReview: true }) =>
    post<boolean>(getUserApi(paths.POST_MEMORY_COURSE_STOP_REVIEW), body),

  getMemoryCourse: (courseId: Id) =>
    get<Sent<CourseDetailEntity>>(getUserApi(paths.GET_MEMORY_COURSE, {}, { courseId })),
  postSearchCourse: (body: { name: string }, page: PageRequest) =>
    postQuestion<PageAnswer<MemoryCourseEntity>>(getUserApi(paths.POST_SEARCH_COURSE, {}, page), body),

  getCourseQroupName: (courseId: Id) =>
    getIfAny<Sent<QuestionTypeGroup[]>>(getUserApi(paths.BABY_COURSE_QROUP_NAME, { courseId })),
  /** With `decreased` the types that were taken away are still reviewed. */
  postQuestionSetting: (courseId: Id, body: { questionType: Id[]; decreased: boolean }) =>
    post(getUserApi(paths.BABY_COURSE_QROUP_NAME, { courseId }), body),
  /** The child goes on learning a course that was paused. */
  postMemoryCourseRecover: (courseId: Id) => post(getUserApi(paths.POST_MEMORY_COURSE_RECOVER, { courseId })),
};
