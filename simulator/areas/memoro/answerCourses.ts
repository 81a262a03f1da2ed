/*
 * Answers the requests about memory courses: the catalogue, what a course teaches, the child's own
 * courses and how they are practised. Each function registers one group of handlers on the server.
 * A handler usually finds the fixed course first, then joins it with what can change: the child's
 * study in the course book and the purchases in the coin ledger, both reached through the world of
 * the call. Changes go into the book, from which later requests are answered.
 */
import { MemoryCourseApi } from '@/english/memorycourses/api/MemoryCourseApi';
import { memoryCoursePaths as paths } from '@/english/memorycourses/api/paths';
import { pageOf } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { ServerCall, SimulatedServer } from '../../server/SimulatedServer';
import { ledgerOf } from '../store/CoinLedger';
import { courseBookOf } from './CourseBook';
import { courses, coursesWith, findCourse, knowledgeOf, type StoredCourse, saleAddress, subjects } from './catalogue';
import { describeSubjectTypes, describeTypes, nameOfType } from './questionTypes';

/**
 * Without the body, the helpers accept calls of whatever body type.
 */
type Call = Pick<ServerCall, 'query' | 'world'>;

/**
 * The place gives the modeId, counted from 1, so a new mode belongs at the end.
 */
const MODES = ['轻松学习模式', '标准学习模式', '加强学习模式'];

/**
 * The child comes from the query even when the other values are in the body.
 */
const bookOf = ({ query, world }: Call) => courseBookOf(world, query.babyId);

/**
 * Takes an id as text from an address or as a number from a body. It throws when there is no such
 * course, so callers use the result without a check.
 */
function find(uid: unknown): StoredCourse {
  const course = findCourse(uid);
  if (!course) throw new Refusal('课程已经下架了', 404);
  return course;
}

/**
 * A course without a price counts as owned and the ledger is not asked. The pair 'course' and uid
 * is also what CoursePurchase hands to the ledger when it buys.
 */
const isOwned = ({ world }: Call, { uid, price }: StoredCourse): boolean =>
  !price || ledgerOf(world).owns('course', uid);

/**
 * Two different states meet here: the study's state decides join and stopReview, while the state
 * in the answer says whether the course must still be bought. A paused study has both join and
 * stopReview false.
 */
function describe(call: Call, course: StoredCourse) {
  // Takes out the fields that the answer leaves out or, like isSoldOnWeb, uses only to choose the
  // way of buying.
  const { tagIds: _tagIds, kind: _kind, subject: _subject, price: _price, isSoldOnWeb, ...fields } = course;
  const { state, learned = 0 } = bookOf(call).studyOf(course) ?? {};
  const isSold = !isOwned(call, course);
  // Completeness is rounded down, so 100 needs every point: 23 of 24 gives 95. A course still to
  // be bought gets either a purchaseLink or a jump, never both, and an owned one gets neither.
  return {
    ...fields,
    learnedCnt: learned,
    join: state === 'learning',
    completeness: Math.floor((learned / course.knowledgeCnt) * 100),
    stopReview: state === 'deleted',
    state: isSold ? 'BUY' : 'NORMAL',
    purchaseLink: isSold && isSoldOnWeb ? saleAddress(course.uid) : '',
    jump: isSold && !isSoldOnWeb ? { code: 'CommodityPay', param: { uid: course.uid, type: 'course' } } : {},
  };
}

/**
 * Cuts the page first, so the book and the ledger are asked only about the courses on it.
 */
const describePage = (call: Call, found: readonly StoredCourse[]) => {
  const page = pageOf(found, call.query);
  return { ...page, datas: page.datas.map((course) => describe(call, course)) };
};

/**
 * The two POST requests only look things up, which is why they carry changes: false.
 */
function answerCatalogue(server: SimulatedServer): void {
  server
    .on(
      'GET',
      paths.GET_COURSE_TAGS,
      answerTo(MemoryCourseApi.getCourseTags, () => subjects),
    )
    .on<{ tagIds: number[]; subjectTagId: number }>(
      'POST',
      paths.POST_MEMORY_COURSE_LIST,
      answerTo(MemoryCourseApi.postMemoryCourseList, (call: ServerCall<{ tagIds: number[]; subjectTagId: number }>) =>
        describePage(call, coursesWith(call.body.subjectTagId, call.body.tagIds)),
      ),
      { changes: false },
    )
    .on<{ name: string }>(
      'POST',
      paths.POST_SEARCH_COURSE,
      answerTo(MemoryCourseApi.postSearchCourse, (call: ServerCall<{ name: string }>) =>
        describePage(
          call,
          courses.filter(({ name }) => name.includes(call.body.name)),
        ),
      ),
      { changes: false },
    )
    .on(
      'GET',
      paths.GET_MEMORY_COURSE,
      answerTo(MemoryCourseApi.getMemoryCourse, (call) => {
        const course = find(call.query.courseId);
        // Uses the same test as describe, so the button and the BUY state agree.
        const enablePurchase = !isOwned(call, course);
        const price = course.price ?? 0;
        return { ...describe(call, course), purchaseInfo: { marketPrice: `¥${price}`, price, enablePurchase } };
      }),
    );
}

function answerKnowledge(server: SimulatedServer): void {
  server
    .on(
      'GET',
      paths.GET_MEMORY_WORD_LIST,
      answerTo(MemoryCourseApi.getMemoryCourseWordList, ({ params, query }) =>
        pageOf(knowledgeOf(find(params.courseId)), query),
      ),
    )
    .on(
      'GET',
      paths.GET_MEMORY_DONE_WORD_LIST,
      answerTo(MemoryCourseApi.getMemoryCourseDoneWordList, ({ params, query, world }) => {
        const course = find(params.courseId);
        const { learned = 0 } = courseBookOf(world, query.babyId).studyOf(course) ?? {};
        // What has been learned is a count, not a list: with learned at 10, the first ten points
        // are done. This relies on knowledgeOf keeping its order. A child without a study gets an
        // empty page.
        return pageOf(knowledgeOf(course).slice(0, learned), query);
      }),
    )
    .on(
      'GET',
      paths.GET_MEMORY_COURSE_INFO,
      answerTo(MemoryCourseApi.getMemoryCourseInfo, ({ params, query, world }) => {
        const course = find(params.courseId);
        const types = courseBookOf(world, query.babyId).practisedTypes(course);
        // Point and type are matched by whether their places add up to an even number: of three
        // types, point 0 gets the first and third, point 1 the second.
        const points = knowledgeOf(course).map((point, index) => ({
          ...point,
          // Each is practised in some of the ways.
          questionTypes: types.filter((_type, place) => (index + place) % 2 === 0).map(nameOfType),
        }));
        // A point stands in the group of each of its types, so the nums can add up to more than
        // the course has points. Types are compared by display name, since that is what the points
        // carry by now.
        const groups = types.map(nameOfType).map((type) => {
          const dtos = points.filter(({ questionTypes }) => questionTypes.includes(type));
          return { type, num: dtos.length, dtos };
        });
        // A page here counts groups, not points.
        return pageOf(groups, query);
      }),
    );
}

function answerMine(server: SimulatedServer): void {
  server
    .on(
      'GET',
      paths.GET_MINE_MEMORY_COURSE_LIST,
      answerTo(MemoryCourseApi.getMemoryMineCourses, (call) =>
        describePage(call, bookOf(call).coursesIn(Number(call.params.status))),
      ),
    )
    .on<{ courseIds: number[] }>(
      'POST',
      paths.POST_ADD_MEMORY_COURSE,
      answer((call) => {
        // All ids are looked up before the loop begins, so an unknown one refuses the request
        // before any course is joined. Ownership is checked course by course.
        for (const course of call.body.courseIds.map(find)) {
          if (!isOwned(call, course)) throw new Refusal('课程还没有购买');
          bookOf(call).join(course);
        }
        return true;
      }),
    )
    .on<{ courseId: number }>(
      'DELETE',
      paths.DELETE_MEMORY_COURSE,
      answer((call) => {
        const study = bookOf(call).studyOf(find(call.body.courseId));
        if (!study) throw new Refusal('孩子没有学这个课程');
        // Sets the state alone and leaves the learned count in the study as it is.
        study.state = 'paused';
        return true;
      }),
    )
    .on(
      'POST',
      paths.POST_MEMORY_COURSE_RECOVER,
      answer((call) => {
        // Coming back goes through the same join as adding a course.
        bookOf(call).join(find(call.params.courseId));
        return true;
      }),
    )
    .on<{ courseId: number }>(
      'POST',
      paths.POST_MEMORY_COURSE_STOP_REVIEW,
      answer((call) => {
        // Goes through the book's delete, unlike the DELETE request above, which pauses the study.
        bookOf(call).delete(find(call.body.courseId));
        return true;
      }),
    );
}

/**
 * With 24 points, 10 learned and 5 a day, 14 are left and predictDays is 3. Without a daily number
 * it is 0, which avoids dividing by zero. A child without a study gets zeros, and no mode is
 * marked, as modeId starts at 1.
 */
function describeModel(call: Call, uid: unknown) {
  const course = find(uid);
  const { learned = 0, daily = 0, mode = 0 } = bookOf(call).studyOf(course) ?? {};
  const left = course.knowledgeCnt - learned;
  return {
    courseId: course.uid,
    dailyLeaningCnt: daily,
    modes: MODES.map((strengthMode, index) => ({ modeId: index + 1, strengthMode, choose: index + 1 === mode })),
    predictDays: daily > 0 ? Math.ceil(left / daily) : 0,
    completed: left <= 0,
  };
}

interface ModelBody {
  dailyLeaningCnt: number;
  modeId: number;
  courseId: number;
}

function answerTeaching(server: SimulatedServer): void {
  server
    .on(
      'GET',
      paths.GET_MEMORY_COURSE_MODEL,
      answerTo(MemoryCourseApi.getMemoryCourseModel, (call) => describeModel(call, call.params.courseId)),
    )
    .on<ModelBody>(
      'POST',
      paths.POST_MEMORY_COURSE_SET,
      answerTo(MemoryCourseApi.setMemoryCourseModel, (call: ServerCall<ModelBody>) => {
        // Renamed to the study's own field names, because Object.assign below copies by name.
        const { courseId, dailyLeaningCnt: daily, modeId: mode } = call.body;
        const study = bookOf(call).studyOf(find(courseId));
        // Without a study there is nothing to set, and the answer shows the zero values of
        // describeModel.
        if (study) Object.assign(study, { daily, mode });
        return describeModel(call, courseId);
      }),
    )
    .on(
      'GET',
      paths.BABY_COURSE_QROUP_NAME,
      answerTo(MemoryCourseApi.getCourseQroupName, (call) => {
        const course = find(call.params.courseId);
        const types = bookOf(call).typesFor(course);
        // Lists every type of the subject, with the child's types for this course marked as
        // chosen.
        return describeTypes(course.subject, (type) => types.includes(type));
      }),
    )
    .on<{ questionType: string[]; decreased: boolean }>(
      'POST',
      paths.BABY_COURSE_QROUP_NAME,
      answer((call) => {
        const { questionType, decreased } = call.body;
        bookOf(call).chooseTypes(find(call.params.courseId), questionType, decreased);
        return true;
      }),
    )
    .on(
      'GET',
      paths.GET_MEMORY_COURSE_SUBJECT_SETTING,
      answerTo(MemoryCourseApi.getMemoryCourseSubjectSetting, (call) =>
        describeSubjectTypes((type) => !bookOf(call).typesOff.has(type)),
      ),
    )
    .on<{ questionType: string; choose: boolean }>(
      'POST',
      paths.GET_MEMORY_COURSE_SUBJECT_SETTING,
      answer((call) => {
        // The book remembers the types switched off, so one that was never touched counts as
        // chosen. Adding or removing the same type twice makes no difference. This holds for the
        // child as a whole, not for one course.
        const { questionType, choose } = call.body;
        if (choose) bookOf(call).typesOff.delete(questionType);
        else bookOf(call).typesOff.add(questionType);
        return true;
      }),
    );
}

export const courseAnswers = [answerCatalogue, answerKnowledge, answerMine, answerTeaching];
