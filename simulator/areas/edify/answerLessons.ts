/*
 * Answers what a course plays day by day, both for courses still being planned and for those that
 * exist. Requests about a planned course get their tracks through targetOf and pass them to
 * makeLessons with the settings they carry; an existing course is looked up by id and goes through
 * lessonsOf. Either way the result is a list of days, which the handlers cut to the stretch asked
 * for. Requests about a single day bring their lesson entries along, and describe joins these to
 * full tracks. The last route first asks timesOf whether the course has that start time on that
 * weekday, and otherwise yields an empty list.
 */
import { EdifyApi } from '@/edify/api/EdifyApi';
import { edifyPaths } from '@/edify/api/paths';
import { answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { type Contents, findCourse, lessonsOf, lessonTracks, targetOf, timesOf } from './courses';
import { type CourseSettings, type LessonContent, makeLessons } from './lessons';

const NEXT_DAYS = 7;

/** What the tracks of a day are, wherever they come from. */
const describe = ({ contents }: Contents, entries: readonly LessonContent[]) =>
  entries.flatMap(({ uid, isNew, repeatNum }) => {
    // An entry whose track is not among the contents is dropped, so the answer can be shorter than
    // the request.
    const track = contents.find((content) => content.uid === uid);
    return track ? { ...track, isNew, repeatNum, announcerName: '小鹿姐姐' } : [];
  });

/** What a course brings on each of its days, whether it is planned or runs already. */
export function answerLessons(server: SimulatedServer): void {
  const { world } = server;
  server
    .on(
      'POST',
      edifyPaths.POST_CALC_MAX_NEW_LEARNINGNUM,
      answerTo(EdifyApi.postCalcMaxNewLearningNum, ({ query: { deviceId }, body }) => {
        // The number of tracks caps the answer: with 5 tracks it is 5 in either mode, with 40 it
        // is 6 for DURATION and 12 otherwise.
        const { contents } = targetOf(world, deviceId, body);
        return Math.min(contents.length, body.lessonMode === 'DURATION' ? 6 : 12);
      }),
      { changes: false },
    )
    .on<CourseSettings & { viewAll?: boolean }>(
      'POST',
      edifyPaths.POST_EDIFY_LESSONS_PREVIEW,
      answerTo(EdifyApi.postEdifyLessonsPreview, ({ query, body }) => {
        const { contents } = targetOf(world, query.deviceId, query);
        const days = makeLessons(
          body,
          contents.map(({ uid }) => uid),
        );
        return body.viewAll ? days : days.slice(0, NEXT_DAYS);
      }),
      { changes: false },
    )
    .on<CourseSettings>(
      'POST',
      edifyPaths.POST_EDIFY_LESSONS_TIPS,
      answerTo(EdifyApi.postEdifyLessonsTips, ({ query: { deviceId }, body }) => {
        const tracks = targetOf(world, deviceId, { ...body }).contents.map(({ uid }) => uid);
        // With a slot on all seven weekdays no day is skipped, so the number of lessons is also
        // the number of days named in the tip.
        const schedules = [{ weekdays: [1, 2, 3, 4, 5, 6, 7], duration: 1800 }];
        return { tips: [`每天熏听，约${makeLessons({ ...body, schedules }, tracks).length}天完成`] };
      }),
      { changes: false },
    )
    .on(
      'POST',
      edifyPaths.GET_EDIFY_COURSE_LESSON,
      answerTo(
        EdifyApi.postEdifyCourseLesson,
        ({ params, query: { deviceId }, body: { viewAll, history, ...settings } }) => {
          const course = findCourse(world, deviceId, params.courseId);
          // The remaining body fields override the stored settings for this calculation only; the
          // course itself stays as it is.
          const days = lessonsOf(world, deviceId, course, settings);
          // With learnDays at 3 this gives entries 0 to 3: the finished days and the one that
          // comes next.
          if (history) return days.slice(0, course.learnDays + 1);
          // The coming days start at index learnDays, so with 3 finished days the short view holds
          // entries 3 to 9.
          return viewAll ? days.slice(course.learnDays) : days.slice(course.learnDays, course.learnDays + NEXT_DAYS);
        },
      ),
      { changes: false },
    )
    .on<{ contents: LessonContent[] }>(
      'POST',
      edifyPaths.POST_EDIFY_LESSONS_DAY_PREVIEW,
      answerTo(EdifyApi.postEdifyLessonsDayPreview, ({ query, body }) =>
        describe(targetOf(world, query.deviceId, query), body.contents),
      ),
      { changes: false },
    )
    .on<{ contents: LessonContent[] }>(
      'POST',
      edifyPaths.POST_EDIFY_LESSONS_DAY,
      answerTo(EdifyApi.postEdifyLessonsDay, ({ params, query: { deviceId }, body }) =>
        describe(findCourse(world, deviceId, params.courseId), body.contents),
      ),
      { changes: false },
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_COURSE_DETAIL_ALUM,
      answerTo(EdifyApi.getEdifyCourseDetailAlums, ({ params, query: { deviceId, weekday, time } }) =>
        timesOf(world, deviceId, findCourse(world, deviceId, params.courseId)).some(
          ({ startTime, weekdays }) => startTime === time && weekdays.includes(Number(weekday)),
        )
          ? lessonTracks(world, deviceId, params.courseId, Number(weekday))
          : [],
      ),
    );
}
