/*
 * Puts together the course record that the settings start from: a stored course, an official
 * album, or a new course with default or inherited settings. The functions read and build records,
 * but save nothing. `createCourse` goes through `readStoredCourse` when the new course replaces
 * another.
 */
import type { Id } from '@/framework/records/Id';
import { EdifyApi } from '../../../api/EdifyApi';
import { readAlbum } from '../../../flows/readAlbum';
import { EdifyCoursePlanModel } from '../../../records/EdifyCoursePlanModel';
import { isChosenByServer, isNetDisk, LEARNING_TYPE, LessonMode, SourceType } from '../../../records/learning';

export async function readStoredCourse(courseId: Id, deleted: boolean): Promise<EdifyCoursePlanModel> {
  const { data } = await EdifyApi.getEdifyCourseDetail({ courseId }, { deleted });
  return EdifyCoursePlanModel.entityWithObject(data);
}

/**
 * Times and weekdays are emptied, so the course starts without any and the parent has to choose
 * them.
 */
export async function readOfficialCourse(albumId: Id): Promise<EdifyCoursePlanModel> {
  const album = EdifyCoursePlanModel.entityWithObject(await readAlbum(albumId));
  return EdifyCoursePlanModel.copy(album, { schedules: [], newLearningWeekdays: [] });
}

interface NewCourse extends Partial<Pick<EdifyCoursePlanModel, 'schedules' | 'newLearningNum'>> {
  name?: string;
  sessionId: Id;
  resourceId?: Id;
  sourceType: string;
  /** The course whose place it takes. */
  endCourseId: Id;
}

/** A new course starts with what suits most; one that takes another's place starts with its settings. */
export async function createCourse(course: NewCourse): Promise<EdifyCoursePlanModel> {
  const { name = '', sessionId, resourceId: uid = 0, sourceType, endCourseId, schedules = [] } = course;
  // Spread after the inherited settings, so that the replaced course's ids and learnt days don't
  // carry over. The zero `courseId` marks a course that isn't joined yet.
  const own = { uid, sessionId, courseId: 0, albumId: 0, learnDays: 0 };
  // A `newLearningNum` of 0 counts as not given and becomes 3.
  const usual = {
    learningMode: LEARNING_TYPE.SUPER_EBBINGHAUS,
    lessonMode: isNetDisk(sourceType) ? LessonMode.NEW_LEARN_NUM : LessonMode.DURATION,
    newLearningNum: course.newLearningNum || 3,
    repeatNum: 1,
    cycleNum: 2,
  };
  // Written as a negated comparison so that a missing id, which turns into `NaN`, also means that
  // nothing is replaced.
  if (!(Number(endCourseId) > 0)) return EdifyCoursePlanModel.copy({ ...usual, ...own, name, schedules });
  const replaced = await readStoredCourse(endCourseId, false);
  // A mode that the server chooses isn't inherited; the usual mode, counts and repeats then
  // overwrite those of the replaced course.
  const learning = isChosenByServer(replaced.learningMode) ? usual : {};
  // Folders can't be played by the clock.
  const lessonMode = sourceType === SourceType.BAIDU_PAN ? { lessonMode: LessonMode.NEW_LEARN_NUM } : {};
  // Later spreads win: `lessonMode` has to follow `learning`, and `own` has to follow `replaced`.
  return EdifyCoursePlanModel.copy(replaced, { ...learning, ...lessonMode, ...own, name: name || replaced.name });
}
