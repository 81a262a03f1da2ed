import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import { settingPaths } from './settingPaths';

/** Textbooks, arithmetic practice, graded e-books and the memory course. */
export const studyCalls = {
  getTextBookTags: (query: { categoryId: Id }) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_TEXTBOOK_TAGS, {}, query)),

  getPublisherList: (query: { tagId: Id; categoryId: Id }) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_TEXTBOOK_PUBLISHER_LIST, {}, query)),

  postTextBookList: (body: { categoryId: Id; tagId: Id; publisherId?: Id }) =>
    postQuestion<{ datas?: object[] }>(getUserApi(settingPaths.GET_TEXTBOOK_BOOK_LIST), body),

  getTextBookUnitList: (query: { textbookId: Id }) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_TEXTBOOK_UNIT_LIST, {}, query)),

  getTextBookTitleList: (query: { textbookId: Id }) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_TEXTBOOK_TITLE_LIST, {}, query)),

  /** Nothing before a textbook was chosen. */
  getTextBookLearningProgress: (query: { categoryId: Id }) =>
    getIfAny<object>(getUserApi(settingPaths.GET_TEXTBOOK_LEARNING_PROGRESS, {}, query)),

  /** `titleId` is the lesson of a Chinese textbook. */
  postTextBookProgressReport: (body: { textBookId: Id; unitId: Id; titleId?: Id }) =>
    post(getUserApi(settingPaths.POST_TEXTBOOK_PROGRESS_REPORTING), body),

  getApplicationOptions: (gradeId: Id) => get(getUserApi(settingPaths.GET_APLICATIONG_OPTIONS, { gradeId })),
  getArithmeticSetting: () => getIfAny<object>(getUserApi(settingPaths.GET_ARITHMETIC_SETTING, {}, { app: true })),
  postArithmeticSetting: (body: object) => post(getUserApi(settingPaths.POST_ARITHMETIC_SETTING), body),
  getArithmeticGrade: () => getIfAny<object[]>(getUserApi(settingPaths.GET_ARITHMETIC_GRADE, {}, { app: true })),
  getArithmeticGradeContent: (gradeId: Id) =>
    getIfAny<object[]>(getUserApi(settingPaths.GET_ARITHMETIC_GRADE_CONTENT, { gradeId })),
  getArithmeticSettingContent: () =>
    get<object>(getUserApi(settingPaths.GET_ARITHMETIC_SETTING_CONTENT, {}, { app: true })),

  postSettingEbookList: (query: QueryParams, body: object) =>
    postQuestion<{ datas?: object[] }>(getUserApi(settingPaths.POST_EBOOKS_LIST, {}, query), body),
  getSettingEbooksLevelList: (query: QueryParams) =>
    getIfAny<object[]>(getUserApi(settingPaths.POST_EBOOKS_LEVEL_LIST, {}, query)),
  postSettingEbooksCate: (body: object) =>
    post(getUserApi(settingPaths.POST_EBOOKS_CATE_SETTING, {}, { app: true }), body),
  /** Nothing before a book was chosen. */
  getSettingEbooksCate: (query: QueryParams) =>
    getIfAny<object>(getUserApi(settingPaths.GET_EBOOKS_CATE_SETTING, {}, query)),

  getMemoryCourseSetting: () => get<object>(getUserApi(settingPaths.GET_MEMORY_COURSE_SETTING)),
  postMemoryCourseSetting: (body: object) => post(getUserApi(settingPaths.POST_MEMORY_COURSE_SETTING), body),
};
