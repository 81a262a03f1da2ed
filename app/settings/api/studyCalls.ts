/*
 * Serves the choice of what the child studies. For textbooks the calls form a chain: a category
 * gives grades, a grade's tag gives publishers, these narrow the books, and a book gives the units
 * and titles with which the progress is reported. Arithmetic and e-books work in a similar way,
 * with lists to choose from and a setting that is read and posted. No step is remembered here, so
 * the caller carries the ids from one call to the next.
 */
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { ArithmeticEntry } from '../records/ArithmeticEntry';
import type { ArithmeticSettingEntity } from '../records/ArithmeticSettingEntity';
import type { CurrentEbook, Ebook, EbookLevelEntity } from '../records/Ebook';
import type { TextbookPlace } from '../records/TextbookPlace';
import type { TextbookProgress } from '../records/TextbookProgress';
import type { Textbook, TextbookGrade, TextbookPublisher } from '../records/TextbookRecords';
import { settingPaths } from './settingPaths';

/** Textbooks, arithmetic practice and graded e-books. */
export const studyCalls = {
  getTextBookTags: (query: { categoryId: Id }) =>
    getIfAny<Sent<TextbookGrade>[]>(getUserApi(settingPaths.GET_TEXTBOOK_TAGS, {}, query)),

  // Needs the category again beside the tag, as nothing is kept from getTextBookTags.
  getPublisherList: (query: { tagId: Id; categoryId: Id }) =>
    getIfAny<Sent<TextbookPublisher>[]>(getUserApi(settingPaths.GET_TEXTBOOK_PUBLISHER_LIST, {}, query)),

  // Asks with a POST although the path's name begins with GET. Without a publisherId the books
  // aren't narrowed to one publisher, and `datas` may be missing in the answer.
  postTextBookList: (body: { categoryId: Id; tagId: Id; publisherId?: Id }) =>
    postQuestion<{ datas?: Sent<Textbook>[] }>(getUserApi(settingPaths.GET_TEXTBOOK_BOOK_LIST), body),

  // The key is `textbookId` here but `textBookId` in postTextBookProgressReport; they are sent as
  // spelled, so don't unify them.
  getTextBookUnitList: (query: { textbookId: Id }) =>
    getIfAny<Sent<TextbookPlace>[]>(getUserApi(settingPaths.GET_TEXTBOOK_UNIT_LIST, {}, query)),

  getTextBookTitleList: (query: { textbookId: Id }) =>
    getIfAny<Sent<TextbookPlace>[]>(getUserApi(settingPaths.GET_TEXTBOOK_TITLE_LIST, {}, query)),

  /** Nothing before a textbook was chosen. */
  getTextBookLearningProgress: (query: { categoryId: Id }) =>
    getIfAny<Sent<TextbookProgress>>(getUserApi(settingPaths.GET_TEXTBOOK_LEARNING_PROGRESS, {}, query)),

  /** `titleId` is the lesson of a Chinese textbook. */
  postTextBookProgressReport: (body: { textBookId: Id; unitId: Id; titleId?: Id }) =>
    post(getUserApi(settingPaths.POST_TEXTBOOK_PROGRESS_REPORTING), body),

  // Has no type for its answer, so the caller must check what it gets.
  getApplicationOptions: (gradeId: Id) => get(getUserApi(settingPaths.GET_APLICATIONG_OPTIONS, { gradeId })),
  // The read sends app=true in its query; the post below doesn't.
  getArithmeticSetting: () =>
    getIfAny<Sent<ArithmeticSettingEntity>>(getUserApi(settingPaths.GET_ARITHMETIC_SETTING, {}, { app: true })),
  postArithmeticSetting: (body: object) => post(getUserApi(settingPaths.POST_ARITHMETIC_SETTING), body),
  getArithmeticGrade: () =>
    getIfAny<Sent<ArithmeticEntry>[]>(getUserApi(settingPaths.GET_ARITHMETIC_GRADE, {}, { app: true })),
  // The grade goes into the path, unlike the textbook ids, which go into the query.
  getArithmeticGradeContent: (gradeId: Id) =>
    getIfAny<Sent<ArithmeticEntry>[]>(getUserApi(settingPaths.GET_ARITHMETIC_GRADE_CONTENT, { gradeId })),
  /** Nothing before a content was chosen. */
  getArithmeticSettingContent: () =>
    getIfAny<Sent<ArithmeticSettingEntity>>(getUserApi(settingPaths.GET_ARITHMETIC_SETTING_CONTENT, {}, { app: true })),

  // The caller fills both the query and the body; nothing is added to either here.
  postSettingEbookList: (query: QueryParams, body: object) =>
    postQuestion<{ datas?: Sent<Ebook>[] }>(getUserApi(settingPaths.POST_EBOOKS_LIST, {}, query), body),
  // Sent with GET, whatever the path's name says: the function called decides the method, not the
  // constant.
  getSettingEbooksLevelList: (query: QueryParams) =>
    getIfAny<Sent<EbookLevelEntity>[]>(getUserApi(settingPaths.POST_EBOOKS_LEVEL_LIST, {}, query)),
  // Adds app=true itself, while getSettingEbooksCate sends only what the caller puts into its
  // query.
  postSettingEbooksCate: (body: object) =>
    post(getUserApi(settingPaths.POST_EBOOKS_CATE_SETTING, {}, { app: true }), body),
  /** Nothing before a book was chosen. */
  getSettingEbooksCate: (query: QueryParams) =>
    getIfAny<Sent<CurrentEbook>>(getUserApi(settingPaths.GET_EBOOKS_CATE_SETTING, {}, query)),
};
