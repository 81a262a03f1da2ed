/*
 * Builds example parameters for the pages of this area out of real simulated data, so that ids,
 * days and cells fit together. Everything runs once on import, in a fixed chain: a world, its
 * first course and that course's next day, then an official plan and the device's own week. The
 * records are read without checks, so a world lacking any of them makes the import itself fail.
 */
import { cellRules } from '@/domain/weekPlan/cellRules';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { SourceType } from '@/edify/records/learning';
import { serverTime } from '../../world/clocks';
import { createWorld } from '../../world/World';
import { coursesOf, lessonsOf } from './courses';
import { olderPlan, planRecords } from './plans';
import { timetableOf } from './timetable';

/**
 * A world of its own: changes in the running simulator do not reach these examples.
 */
const world = createWorld();
const device = String(world.currentDeviceId);

/**
 * The cast only tells the compiler that there is a first course; with an empty list the
 * destructuring below would throw.
 */
const [course] = coursesOf(world, device).list as [ReturnType<typeof coursesOf>['list'][number]];
const { uid: courseId, name, learningMode, sourceId } = course;
/**
 * Index learnDays is the first unfinished day, so the course must not have reached its end.
 */
const today = lessonsOf(world, device, course)[course.learnDays]!;
/**
 * The weekday is worked out at import, counting Sunday as 1. The time has to agree with hour and
 * minutes, as nothing derives one from the other.
 */
const LESSON = {
  courseId,
  alarmID: course.alarmId,
  content: { uid: courseId, name },
  weekday: serverTime().day() + 1,
  hour: 16,
  minutes: 30,
  time: '16:30',
  remindType: 'edify_course',
};

/** An official course for older devices, as its page hands it on; one of its albums collides with the device's week. */
const official = olderPlan(world, device, 31);
/**
 * The plan's calendar calls the fields albumId and albumName, while timetable cells carry uid and
 * name.
 */
const planCells: TimetableCell[] = official.calendar.cells.map((cell) => ({
  ...cell,
  type: 'edify',
  uid: cell.albumId,
  name: cell.albumName,
}));
const { cells: myTables } = timetableOf(world, device);
const [album] = official.albums;
/**
 * Just the cells of the first album, which the page for adjusting a single album receives.
 */
const cells = planCells.filter(({ uid }) => uid === album?.uid);
const slots = cellRules.toTimeSlots(cells, myTables);
/**
 * Taken from the device's actual week, so that the lesson page asks for a day and start that exist
 * there.
 */
const first = myTables[0]!;

/** What is made from an album, before the device has it. */
const ALBUM = { sourceType: SourceType.ALBUM, sourceId: 4524, resourceId: 4524, name: '音乐启蒙：四季的声音' };

export const edifyExamples = {
  EdifyAdjustPlanNew: ALBUM,
  EdifyAddTime: { lessonMode: 'DURATION', learningMode },
  EdifyAddSchedule: { data: planRecords(world, device)[0], sourceType: SourceType.EDIFY_PLAN },
  EdifyAlbumDetailNew: { uid: 4505 },
  EdifyLessonNew: LESSON,
  EdifyCoursePlanDetail: { datas: { courseId, learningMode }, name },
  EdifyAlbumScheduleContent: { courseId, scheduleModel: today, learningMode },
  EdifyPlanCourseDay: {
    resourceId: sourceId,
    resourceType: SourceType.ALBUM,
    contents: today.contents,
    startDate: today.startDate,
    learningMode,
  },
  EdifyProgressAdjust: { courseId, day: course.learnDays + 1, learningMode },
  EdifyVoiceManager: { courseId, editable: true },
  EdifyCollectionAlbumDetail: { albumId: 4505 },
  EdifyCourseDetailNew: { uid: 29 },
  EdifyCourseDetail: { uid: 29 },
  EdifyPackageList: { uid: 7, title: '推荐课程', newcard: true },
  EdifyAlbumDetail: { uid: courseId },
  EdifyLesson: { start: first.start, day: first.day },
  EdifyAddPlan: { data: { ...official, calendar: { ...official.calendar, cells: planCells } } },
  EdifyAdjustPlan: {
    albumData: { ...album, cells },
    name: official.name,
    algorithm: official.albumPlans[0],
    planCells,
    myTables,
  },
  EdifyConflict: { myTables, planCells, slot: { ...slots[0], cells: [first] }, index: 0 },
};
