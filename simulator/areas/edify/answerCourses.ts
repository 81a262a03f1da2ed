/*
 * Runs the life of a device's courses on the simulated server: joining, restarting, replacing,
 * adjusting, and reporting details and history. A new course begins with a session number, under
 * which contents are gathered; join then copies those contents into a stored course and gives it
 * times. Times and status are kept apart from the course record and go through setTimes and
 * setStatus, so answers put them together again with timesOf and statusOf. The course list also
 * keeps courses that have ended, which is why handlers filter by isRunning where just the current
 * ones count.
 */
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { EdifyApi } from '@/edify/api/EdifyApi';
import { edifyPaths } from '@/edify/api/paths';
import { CommentType } from '@/framework/enums';
import { pageOf } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import {
  coursesOf,
  findCourse,
  isRunning,
  lessonsOf,
  type StoredCourse,
  setStatus,
  setTimes,
  statusOf,
  targetOf,
  timesOf,
} from './courses';

type Fields = Record<string, unknown>;

/**
 * What is sent for one course to be: settings to store, the times, and the session and resource
 * from which its contents are found.
 */
type JoinedResource = Partial<StoredCourse> & { schedules: CourseSlot[]; sessionId: number; resourceId: number };

interface JoinBody {
  sourceId: number;
  sourceType: string;
  name: string;
  resources: JoinedResource[];
}

/**
 * Counts running courses together with those about to join; ended ones take up no room.
 */
const LIMIT = 8;

export function answerCourses(server: SimulatedServer): void {
  const { world } = server;
  // The long lists are blanked after the spread and replaced by their count. Total days, times and
  // status are worked out for each answer instead of being read from the course, so they follow
  // changes to contents and schedule.
  const record = (deviceId: string | undefined, course: StoredCourse) => ({
    ...course,
    contents: undefined,
    resources: undefined,
    contentCnt: course.contents.length,
    tracksCnt: course.contents.length,
    totalDays: lessonsOf(world, deviceId, course).length,
    schedules: timesOf(world, deviceId, course),
    status: statusOf(world, deviceId, course),
    enableComment: true,
    commentResourceId: course.sourceId,
    commentResourceType: CommentType.album,
    info: `<h3>${course.name}</h3><p>每天听一点，学过的内容会在第1、2、4、7、15天再来复习。</p>`,
  });
  const running = (deviceId: string | undefined) =>
    coursesOf(world, deviceId).list.filter((course) => isRunning(world, deviceId, course));
  const join = (deviceId: string | undefined, sourceType: string, resource: JoinedResource): void => {
    const memory = coursesOf(world, deviceId);
    // The times are split off because setTimes looks after them, and the two ids because they
    // serve to find the contents and are not settings of the course.
    const { schedules, sessionId, resourceId, ...settings } = resource;
    const contents = targetOf(world, deviceId, { ...resource, sessionId, resourceId });
    // The clone gives the course its own contents: adding to a target pushes into its arrays, and
    // shared ones would change along. The fields after the two spreads win over sent values, so a
    // new course gets a fresh uid, no alarm and no learned days.
    const course = {
      ...settings,
      ...structuredClone(contents),
      uid: memory.nextId++,
      alarmId: 0,
      coverUrl: contents.resources[0]?.coverUrl ?? '',
      sourceId: resourceId,
      sourceType,
      learnDays: 0,
    } as StoredCourse;
    memory.list.push(course);
    setTimes(world, deviceId, course, schedules);
  };

  // Asking for a session is a GET that uses up a number, hence the changes flag. In the schedules
  // answer a missing skipContentId becomes NaN, which equals no uid, so no running course is left
  // out.
  server
    .on(
      'GET',
      edifyPaths.GET_EDIFY_SESSION_INIT,
      answerTo(EdifyApi.getEdifySessionInit, ({ query: { deviceId } }) => coursesOf(world, deviceId).nextSession++),
      { changes: true },
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_COURSES_SCHEDULES,
      answerTo(EdifyApi.getEdifyCourseSchedues, ({ query: { deviceId, skipContentId } }) =>
        running(deviceId)
          .filter(({ uid }) => uid !== Number(skipContentId))
          .map((course) => ({
            uid: course.uid,
            title: course.name,
            schedules: timesOf(world, deviceId, course),
          })),
      ),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_COURSE_DETAIL,
      answerTo(EdifyApi.getEdifyCourseDetail, ({ query: { deviceId, courseId, deleted } }) => {
        // An ended course is refused like an unknown one unless the request asks for deleted ones,
        // with the flag sent as the text 'true'.
        const course = findCourse(world, deviceId, courseId);
        if (deleted !== 'true' && !isRunning(world, deviceId, course)) throw new Refusal('课程不存在', 404);
        return record(deviceId, course);
      }),
    )
    .on<JoinBody>(
      'POST',
      edifyPaths.POST_EDIFY_COURSE_JOIN,
      answer(({ query: { deviceId }, body }) => {
        // The whole request is checked before the first join, so a refusal leaves nothing half
        // done. With 6 running, 2 more reach the limit of 8 and pass, while 3 are refused.
        if (running(deviceId).length + body.resources.length > LIMIT)
          throw new Refusal(`最多只能同时开启${LIMIT}个课程`);
        for (const resource of body.resources) join(deviceId, body.sourceType, resource);
      }),
    )
    .on<Partial<StoredCourse> & { schedules: CourseSlot[] }>(
      'POST',
      edifyPaths.POST_EDIFY_COURSE_RESTART_JOIN,
      answer(({ params, query: { deviceId }, body: { schedules, ...settings } }) => {
        // Object.assign changes the stored course itself. The alarm is cleared last, so that a
        // sent alarmId cannot bring an old one back.
        const course = Object.assign(findCourse(world, deviceId, params.courseId), settings, { alarmId: 0 });
        setTimes(world, deviceId, course, schedules);
      }),
    )
    .on<JoinBody>(
      'POST',
      edifyPaths.POST_EDIFY_COURSE_PLACE,
      answer(({ params, query: { deviceId }, body }) => {
        // The first resource takes over the existing course, and any others join as new ones.
        const [resource, ...others] = body.resources;
        const { schedules, ...settings } = resource!;
        const contents = structuredClone(targetOf(world, deviceId, { ...settings }));
        const coverUrl = contents.resources[0]?.coverUrl ?? '';
        const course = findCourse(world, deviceId, params.courseId);
        // The course is overwritten in place and so keeps its spot in the list, but it gets the
        // new source and cover and starts again at 0 learned days.
        Object.assign(course, settings, contents, { coverUrl, sourceId: settings.resourceId, learnDays: 0 });
        setStatus(world, deviceId, course);
        setTimes(world, deviceId, course, schedules);
        for (const other of others) join(deviceId, body.sourceType, other);
      }),
    )
    .on<Fields & { schedules?: CourseSlot[]; resetLearnDays?: number }>(
      'POST',
      edifyPaths.GET_EDIFY_COURSE_DETAIL_ADJUST,
      answer(
        ({ params, query: { deviceId }, body: { schedules, resetLearnDays, duration: _duration, ...settings } }) => {
          // Duration is taken out of the body under an unused name, so that it is not written to
          // the course with the other settings.
          const course = Object.assign(findCourse(world, deviceId, params.courseId), settings);
          // The test is for undefined because 0 is the usual reset and would fail a plain truth
          // test.
          if (resetLearnDays !== undefined) {
            course.learnDays = resetLearnDays;
            setStatus(world, deviceId, course);
          }
          // A request without schedules leaves the current times alone.
          if (schedules) setTimes(world, deviceId, course, schedules);
        },
      ),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_HISTORY,
      answerTo(EdifyApi.getEdifyHistory, ({ query }) => {
        const { deviceId } = query;
        return pageOf(
          coursesOf(world, deviceId).list.map((course) => {
            const { uid, name, coverUrl, learnDays, learningMode, sourceId } = course;
            const totalDays = lessonsOf(world, deviceId, course).length;
            // Over and finished are separate: a course can stop running before its last day, and
            // then it is over with isFinished false.
            const isOver = !isRunning(world, deviceId, course);
            // Learned days are capped for display, so 26 of 24 shows as 24. A course that is over
            // offers a restart and leads to its album, while a running one leads to the course
            // itself.
            return {
              uid,
              name,
              coverUrl,
              learningMode,
              learnDays: Math.min(learnDays, totalDays),
              totalDays,
              isFinished: learnDays >= totalDays,
              restartJump: isOver ? { code: 'EdifyAdjustPlanNew', params: { courseId: uid, name } } : undefined,
              resourceJump: { code: 'EdifyAlbumDetailNew', params: isOver ? { uid: sourceId } : { courseId: uid } },
            };
          }),
          query,
        );
      }),
    );
}
