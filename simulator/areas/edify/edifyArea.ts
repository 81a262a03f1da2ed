import type { ScheduleContent } from '@/domain/weekPlan/ScheduleItem';
import { currentDevice } from '../../world/World';
import { tracksOf } from '../content/catalogue';
import type { SimulatedArea } from '../SimulatedArea';
import { answerCatalogue } from './answerCatalogue';
import { answerContents, answerCourses, fillPlan } from './answerCourses';
import { answerTimetable } from './answerTimetable';
import { CollectionPage } from './CollectionPage';
import { lessonTracks } from './courses';
import { TimeAndDatePage } from './TimeAndDatePage';
import { timetableOf } from './timetable';

const LESSON = {
  courseId: 61,
  alarmID: 8102,
  content: { uid: 61, name: '自然拼读启蒙课' },
  weekday: new Date().getDay() + 1,
  hour: 16,
  minutes: 30,
  time: '16:30',
  remindType: 'edify_course',
};

export const edifyArea = {
  answers: [answerCatalogue, answerCourses, answerContents, answerTimetable],
  pushes: {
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
      if (device) device.codeName = 'vlkd2';
    },
    'timetable-paused': (world) => {
      timetableOf(world, world.currentDeviceId).pauseAt = '2026-12-24 08:00:00';
    },
    'courses-full': (world) => {
      fillPlan(world);
    },
  },
  exampleParams: {
    EdifyAdjustPlanNew: { sourceType: 'ALBUM', sourceId: 4524, resourceId: 4524, name: '小狐狸的历史故事' },
    EdifyAddTime: { lessonMode: 'DURATION', learningMode: 'SUPER_EBBINGHAUS' },
    EdifyAlbumDetailNew: { uid: 4505 },
    EdifyLessonNew: LESSON,
    EdifyCoursePlanDetail: { datas: { courseId: 61, learningMode: 'SUPER_EBBINGHAUS' }, name: '自然拼读启蒙课' },
    EdifyProgressAdjust: { courseId: 61, day: 6, learningMode: 'SUPER_EBBINGHAUS' },
    EdifyVoiceManager: { courseId: 61, editable: true },
    EdifyCollectionAlbumDetail: { albumId: 4505 },
    EdifyCourseDetailNew: { uid: 29 },
    EdifyCourseDetail: { uid: 29 },
    EdifyPackageList: { uid: 7, title: '推荐课程', newcard: true },
    EdifyAlbumDetail: { uid: 5100 },
    EdifyLesson: { start: '1970-01-01T07:30:00+08:00', day: 1 },
  },
  nativePages: {
    AlbumSheetDetailHome: { title: '收藏夹', Content: CollectionPage },
    EdifyTimeAndDateHome: { title: '时间日期', Content: TimeAndDatePage },
  },
} satisfies SimulatedArea;
