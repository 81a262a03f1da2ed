import type { ScheduleContent } from '@/domain/weekPlan/ScheduleItem';
import { currentDevice } from '../../world/World';
import { tracksOf } from '../content/catalogue';
import type { SimulatedArea } from '../SimulatedArea';
import { answerAlbums } from './answerAlbums';
import { answerContents } from './answerContents';
import { answerCourses } from './answerCourses';
import { answerHome } from './answerHome';
import { answerLessons } from './answerLessons';
import { answerPlans } from './answerPlans';
import { answerTimetable } from './answerTimetable';
import { CollectionPage } from './CollectionPage';
import { fillPlan, lessonTracks } from './courses';
import { edifyExamples } from './edifyExamples';
import { PlanDetail } from './PlanDetail';
import { TimeAndDatePage } from './TimeAndDatePage';
import { timetableOf } from './timetable';

export const edifyArea = {
  answers: [answerHome, answerPlans, answerAlbums, answerCourses, answerLessons, answerContents, answerTimetable],
  pushes: {
    // A schedule of type edify_course carries a course uid, and without a weekday lessonTracks
    // takes the next coming day. Other types are expected to carry an albumId, whose whole track
    // list is used.
    sendExecuteSchedule: ({ remindType, content = {} }: { remindType?: string; content?: ScheduleContent }, world) =>
      remindType === 'edify_course'
        ? lessonTracks(world, String(world.currentDeviceId), content.uid)
        : tracksOf(Number(content.albumId)),
    doDevicePlanSlice: ({ albumId }: { albumId: number }) => tracksOf(albumId),
    doEdifyContinue: ({ albumId }: { albumId: number }) => tracksOf(albumId),
  },
  guides: {
    EdifyHome: 113,
    EdifyAddList: 113,
    EdifyCourseDetail: 113,
    EdifyAddPlan: 113,
    EdifyAdjustPlan: 113,
    EdifyPlanList: 147,
    EdifyLesson: 147,
    EdifyAlbumDetail: 131,
  },
  scenarios: {
    /** A device that keeps a timetable itself. */
    'old-device': (world) => {
      const device = currentDevice(world);
      // The guard covers a world without a current device; the scenario then changes nothing.
      if (device) device.codeName = 'vlkd2';
    },
    'timetable-paused': (world) => {
      // Both the calendar and the arrangements of a day report this value until the status route
      // resets it.
      timetableOf(world, world.currentDeviceId).pauseAt = '2026-12-24 08:00:00';
    },
    'courses-full': (world) => {
      // Adds its courses to those already there, so applying the scenario twice adds them twice.
      fillPlan(world);
    },
  },
  exampleParams: edifyExamples,
  nativePages: {
    AlbumSheetDetailHome: { title: '收藏夹', Content: CollectionPage },
    EdifyPlanDetail: { title: '熏听计划', Content: PlanDetail },
    EdifyTimeAndDateHome: { title: '时间日期', Content: TimeAndDatePage },
  },
} satisfies SimulatedArea;
