import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { EdifyApi } from '@/edify/api/EdifyApi';
import { edifyPaths } from '@/edify/api/paths';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import type { World } from '../../world/World';
import { pageOf } from '../content/albums';
import {
  addCourse,
  type Contents,
  contentsOf,
  coursesOf,
  findCourse,
  isRunning,
  lessonsOf,
  lessonTracks,
  type StoredCourse,
  setStatus,
  setTimes,
  statusOf,
  targetOf,
  timesOf,
} from './courses';
import { type CourseSettings, type LessonContent, makeLessons } from './lessons';

type Fields = Record<string, unknown>;

type JoinedResource = Partial<StoredCourse> & { schedules: CourseSlot[]; sessionId: number; resourceId: number };

interface JoinBody {
  sourceId: number;
  sourceType: string;
  name: string;
  resources: JoinedResource[];
}

const NEXT_DAYS = 7;
const LIMIT = 8;
/** Of an older device. */
const MOST_ALBUMS = 10;

/** What the tracks of a day are, wherever they come from. */
const describe = ({ contents }: Contents, entries: readonly LessonContent[]) =>
  entries.flatMap(({ uid, isNew, repeatNum }) => {
    const track = contents.find((content) => content.uid === uid);
    return track ? { ...track, isNew, repeatNum, announcerName: '小鹿姐姐' } : [];
  });

export function answerCourses(server: SimulatedServer): void {
  const { world } = server;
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
    commentResourceType: 'album',
    info: `<h3>${course.name}</h3><p>每天听一点，学过的内容会在第1、2、4、7、15天再来复习。</p>`,
  });
  const running = (deviceId: string | undefined) =>
    coursesOf(world, deviceId).list.filter((course) => isRunning(world, deviceId, course));
  const join = (deviceId: string | undefined, sourceType: string, resource: JoinedResource): void => {
    const memory = coursesOf(world, deviceId);
    const { schedules, sessionId, resourceId, ...settings } = resource;
    const contents = targetOf(world, deviceId, { ...resource, sessionId, resourceId });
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
      answerTo(EdifyApi.getEdifyCourseDetail, ({ query: { deviceId, courseId } }) =>
        record(deviceId, findCourse(world, deviceId, courseId)),
      ),
    )
    .on<JoinBody>(
      'POST',
      edifyPaths.POST_EDIFY_COURSE_JOIN,
      answer(({ query: { deviceId }, body }) => {
        if (running(deviceId).length + body.resources.length > LIMIT)
          throw new Refusal(`最多只能同时开启${LIMIT}个课程`);
        for (const resource of body.resources) join(deviceId, body.sourceType, resource);
      }),
    )
    .on<Partial<StoredCourse> & { schedules: CourseSlot[] }>(
      'POST',
      edifyPaths.POST_EDIFY_COURSE_RESTART_JOIN,
      answer(({ params, query: { deviceId }, body: { schedules, ...settings } }) => {
        const course = Object.assign(findCourse(world, deviceId, params.courseId), settings, { alarmId: 0 });
        setTimes(world, deviceId, course, schedules);
      }),
    )
    .on<JoinBody>(
      'POST',
      edifyPaths.POST_EDIFY_COURSE_PLACE,
      answer(({ params, query: { deviceId }, body }) => {
        const [resource, ...others] = body.resources;
        const { schedules, ...settings } = resource!;
        const contents = structuredClone(targetOf(world, deviceId, { ...settings }));
        const coverUrl = contents.resources[0]?.coverUrl ?? '';
        const course = findCourse(world, deviceId, params.courseId);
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
          const course = Object.assign(findCourse(world, deviceId, params.courseId), settings);
          if (resetLearnDays !== undefined) {
            course.learnDays = resetLearnDays;
            setStatus(world, deviceId, course);
          }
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
            const isOver = !isRunning(world, deviceId, course);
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
    )

    // ---- Lessons ----
    .on(
      'POST',
      edifyPaths.POST_CALC_MAX_NEW_LEARNINGNUM,
      answerTo(EdifyApi.postCalcMaxNewLearningNum, ({ query: { deviceId }, body }) => {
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
          const days = lessonsOf(world, deviceId, course, settings);
          if (history) return days.slice(0, course.learnDays + 1);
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
      answerTo(EdifyApi.getEdifyCourseDetailAlums, ({ params, query: { deviceId, weekday } }) =>
        lessonTracks(world, deviceId, params.courseId, Number(weekday)),
      ),
    );
}

interface SentContent {
  contentId: number;
  name?: string;
  resourceId: number;
  resourceType: string;
}

type Target = Fields & { forceRestart?: boolean; datas?: SentContent[]; resources?: Contents['resources'] };

/** What a folder holds is only known from those who add it. */
const describeFile = ({ contentId: uid, name = '', resourceId, resourceType }: SentContent) => {
  const file = { uid, name, coverUrl: '', duration: 180, playCnt: 0, likeCnt: 0, albumId: resourceId, albumName: '' };
  return { ...file, resourceId, resourceType };
};

const COUNT_OF_EACH = 1;

/** Sources take turns, each with so many of its contents. */
function mix({ contents }: Contents, order: { resourceId: number; contentNum?: number }[]): Contents['contents'] {
  const queues = order.map(({ resourceId, contentNum = COUNT_OF_EACH }) => ({
    contentNum,
    queue: contents.filter((content) => String(content.resourceId) === String(resourceId)),
  }));
  const mixed: Contents['contents'] = [];
  while (queues.some(({ queue }) => queue.length > 0)) {
    for (const { queue, contentNum } of queues) mixed.push(...queue.splice(0, contentNum));
  }
  return mixed;
}

export function answerContents(server: SimulatedServer): void {
  const { world } = server;
  /** A course whose contents change may begin again. */
  const restart = (deviceId: string | undefined, { forceRestart, courseId }: Fields): void => {
    if (forceRestart && Number(courseId) > 0) findCourse(world, deviceId, courseId).learnDays = 0;
  };
  server
    .on(
      'GET',
      edifyPaths.GET_EDIFY_CONTENTS_COUNT,
      answerTo(EdifyApi.getEdifyCourseCount, ({ query }) => targetOf(world, query.deviceId, query).contents.length),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_CONTENTS,
      answerTo(EdifyApi.getEdifyCourseContents, ({ query }) => ({ ...targetOf(world, query.deviceId, query) })),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_COURSE_CONTENTS_LIST,
      answerTo(EdifyApi.getEdifyCourseContentsList, ({ query }) =>
        pageOf(targetOf(world, query.deviceId, query).contents, query),
      ),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_CONTENTS_LOCK_STATE,
      answerTo(EdifyApi.getEdifyContentsLockState, ({ query: { resourceId } }) =>
        Number(resourceId) % 11 === 0
          ? { tips: '该专辑需要开通会员后才能熏听', state: 'NO_RIGHTS' }
          : { tips: '', state: '' },
      ),
    )
    .on<Target>(
      'POST',
      edifyPaths.POST_EDIFY_CONTENTS_ADD,
      answer(({ query: { deviceId }, body }) => {
        const target = targetOf(world, deviceId, body);
        const known = new Set(target.contents.map(({ uid }) => uid));
        const sources = body.resources ?? [];
        const tracks = sources.flatMap(({ uid, type }) => contentsOf(uid, type).contents);
        const added = (body.datas ?? []).map(
          (data) => tracks.find(({ uid }) => uid === data.contentId) ?? describeFile(data),
        );
        target.contents.push(...added.filter(({ uid }) => !known.has(uid)));
        for (const source of sources) {
          const resource = contentsOf(source.uid, source.type).resources[0] ?? { ...source, coverUrl: '' };
          if (!target.resources.some(({ uid }) => uid === resource.uid)) target.resources.push(resource);
        }
        restart(deviceId, body);
      }),
    )
    .on<Target>(
      'POST',
      edifyPaths.POST_EDIFY_CONTENTS_REMOVE,
      answer(({ query: { deviceId }, body }) => {
        const target = targetOf(world, deviceId, body);
        const removed = new Set(body.datas?.map(({ contentId }) => contentId));
        target.contents = target.contents.filter(({ uid }) => !removed.has(uid));
        target.resources = target.resources.filter(({ uid }) =>
          target.contents.some(({ resourceId }) => resourceId === uid),
        );
        restart(deviceId, body);
      }),
    )
    .on<Fields & { sortType: string; datas: { resourceId: number; contentNum?: number }[] }>(
      'POST',
      edifyPaths.POST_EDIFY_CONTENTS_SORT_PREVIEW,
      answerTo(
        EdifyApi.postEdifyContentsSortPreview,
        ({ query: { deviceId }, body: { sortType, datas, ...target } }) => {
          const { resources, contents } = targetOf(world, deviceId, target);
          const place = (uid: unknown) => datas.findIndex(({ resourceId }) => String(resourceId) === String(uid));
          const sorted = {
            CONTENT_NAME: () => contents.toSorted((a, b) => a.name.localeCompare(b.name, 'zh')),
            RESOURCE_ORDER_NUM: () => contents.toSorted((a, b) => place(a.resourceId) - place(b.resourceId)),
            RESOURCE_MIX: () => mix({ resources, contents }, datas),
          }[sortType];
          return {
            resources: resources.toSorted((a, b) => place(a.uid) - place(b.uid)),
            contents: sorted?.() ?? contents,
          };
        },
      ),
      { changes: false },
    )
    .on<Fields & { data: { contentIds: number[] } }>(
      'POST',
      edifyPaths.POST_EDIFY_CONTENTS_SORT,
      answer(({ query: { deviceId }, body: { data, ...target } }) => {
        const found = targetOf(world, deviceId, target);
        const place = new Map(data.contentIds.map((uid, index) => [uid, index]));
        found.contents = found.contents.toSorted((a, b) => (place.get(a.uid) ?? 0) - (place.get(b.uid) ?? 0));
        restart(deviceId, target);
      }),
    );
}

/** The device has as many courses as it may have, each with an album of its own. */
export function fillPlan(world: World): void {
  const deviceId = String(world.currentDeviceId);
  for (let place = 0; place < MOST_ALBUMS; place++) {
    const startTime = `${String(6 + place).padStart(2, '0')}:15`;
    const course = addCourse(world, deviceId, 4540 + place);
    setTimes(world, deviceId, course, [{ weekdays: [2, 4], startTime, duration: 900 }]);
  }
}
