/*
 * Simulates the weekly timetable of older devices, where cells say when an album plays and plans
 * say how far it has come. Handlers fetch the table with timetableOf and read or change it in
 * place, so a later request sees what an earlier one wrote. A plan's deviceEdifyId is also the uid
 * of a course, which is how lesson tracks and the syllabus come from the course functions. Days in
 * cells count from 0 but weekdays in schedules from 1, hence the additions of 1 where the two
 * meet.
 */
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { EdifyApi } from '@/edify/api/EdifyApi';
import { edifyPaths } from '@/edify/api/paths';
import type { TimetableBody } from '@/edify/api/timetableCalls';
import { isNetDisk } from '@/edify/records/learning';
import { answerTo, oldAnswer, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { serverTime } from '../../world/clocks';
import { findAlbum, tracksOf } from '../content/catalogue';
import { planOf, slotsOf } from '../schedule/schedules';
import { findCourse, lessonsOf, lessonTracks } from './courses';
import { type AlbumPlan, clockOf, nameOf, timetableOf } from './timetable';

/**
 * The total shown for progress is the same for each album, however many tracks it has.
 */
const DAYS_OF_ALBUM = 20;
/**
 * Sent in place of 404 when a cell is gone, so this case can be told apart from a missing course.
 */
const LESSON_OVER = 101;

/** The older devices' week. */
export function answerTimetable(server: SimulatedServer): void {
  const { world } = server;
  server
    .on(
      'GET',
      edifyPaths.GET_EDIFY_CALENDAR,
      oldAnswerTo(EdifyApi.getEdifyCalendar, ({ params: { deviceId } }) => {
        const { cells, pauseAt } = timetableOf(world, deviceId);
        return { cells, pauseAt };
      }),
    )
    .on<TimetableBody & { newPlayPlan?: (Partial<AlbumPlan> & { uid: number })[] }>(
      'POST',
      edifyPaths.POST_EDIFY_CALENDAR,
      oldAnswer(({ params: { deviceId }, body }) => {
        const table = timetableOf(world, deviceId);
        // The body holds the whole week: nothing is merged, and a cell left out of it is gone.
        table.cells = body.cells;
        // Plans are adjusted only for the albums named here; without newPlayPlan just the cells
        // change.
        for (const plan of body.newPlayPlan ?? []) table.adjust(plan.uid, plan);
        return {};
      }),
    )
    .on(
      'PATCH',
      edifyPaths.PATCH_EDIFY_STATUS,
      oldAnswer(({ params: { deviceId } }) => {
        // The body is not read: any call to this route resets the pause.
        timetableOf(world, deviceId).pauseAt = '';
        return {};
      }),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_CELL_IDS,
      oldAnswerTo(EdifyApi.getEdifyCellIDS, ({ params: { deviceId } }) => ({
        albumIds: [...new Set(timetableOf(world, deviceId).cells.map(({ uid }) => String(uid)))],
      })),
    )
    .on<{ cells: TimetableCell[] }>(
      'POST',
      edifyPaths.POST_EDIFY_CALENDAR_CHECK,
      answerTo(EdifyApi.checkConflictInSchedule, ({ query: { deviceId }, body }) => {
        // Entries whose type starts with edify are left out, which covers both types that setTimes
        // writes. Otherwise a course's own schedule would count as a conflict with its cells.
        const taken = planOf(world, deviceId)
          .list.filter(({ remindType }) => !remindType.startsWith('edify') && !isNetDisk(remindType))
          .flatMap(slotsOf);
        // A cell collides when weekday and starting minute are both equal; durations play no part.
        // A cell on day 2 at 07:05 meets a slot with weekday 3, hour 7 and minutes 5, but not one
        // that starts at 07:00 and is still running. Each colliding cell gives an entry, so an
        // album can appear more than once.
        return body.cells
          .filter(({ day, start }) =>
            taken.some(
              ({ hour, minutes, weekdays }) =>
                weekdays.includes(day + 1) &&
                clockOf(start) === serverTime().hour(hour).minute(minutes).format('HH:mm'),
            ),
          )
          .map(({ uid }) => ({ albumId: uid }));
      }),
      { changes: false },
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ARRANGEMENTS,
      oldAnswerTo(EdifyApi.getEdifyArrangements, ({ params: { deviceId, day } }) => {
        const table = timetableOf(world, deviceId);
        // The filter makes a new array, so sorting it leaves the order of the table's own cells
        // alone. Clock texts with two-digit hours sort in order of time.
        const arrangements = table.cells
          .filter((cell) => cell.day === Number(day))
          .sort((a, b) => clockOf(a.start).localeCompare(clockOf(b.start)))
          .map((cell) => {
            const { algorithm, progress } = table.planOf(cell.uid);
            return {
              ...cell,
              uid: cell.uid ?? 0,
              albumId: cell.uid,
              info: `已学${progress}天`,
              algorithm,
              status: table.isFinished(cell.uid) ? 'finished' : 'executing',
            };
          });
        return { arrangements, pauseAt: table.pauseAt };
      }),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_MY_ARRANGE,
      oldAnswerTo(EdifyApi.getEdifyMyArrange, ({ params: { deviceId }, query: { offset, limit } }) => {
        const { cells, plans } = timetableOf(world, deviceId);
        // Built from the plans rather than the cells, so it does not depend on an album having a
        // place in the week.
        const history = plans.map(({ uid, algorithm, progress }) => ({
          uid,
          albumId: uid,
          name: nameOf(uid),
          cover: findAlbum(uid)?.coverUrl,
          info: `已学${progress}天，共${DAYS_OF_ALBUM}天`,
          progress,
          progressTotal: DAYS_OF_ALBUM,
          algorithm,
        }));
        // Query values are text and must become numbers before they are added: '10' and '10' have
        // to give slice(10, 20), not an end of 1010. Only the history is paged.
        return { arrange: cells.map(({ uid }) => ({ uid })), history: history.slice(+offset!, +offset! + +limit!) };
      }),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_LESSON,
      oldAnswerTo(EdifyApi.getEdifyLesson, ({ params: { deviceId }, query: { day, start } }) => {
        const table = timetableOf(world, deviceId);
        // Both starts pass through clockOf, so they are compared in the same form. Day and start
        // together identify a lesson, as the request has no cell id.
        const cell = table.cells.find((each) => each.day === Number(day) && clockOf(each.start) === clockOf(start));
        if (!cell) throw new Refusal('本节课已经不在课表里', LESSON_OVER);
        const plan = table.planOf(cell.uid);
        // The plan is spread first so that the cell's name and the fields below win over its own.
        // The tracks need day + 1, because lessonTracks expects weekdays from 1.
        return {
          ...plan,
          name: cell.name,
          albumId: cell.uid,
          type: 'edify',
          start: cell.start,
          durationPlanned: cell.duration,
          edifyProgress: plan.progress,
          minLearnNewCnt: 1,
          maxLearnNewCnt: 5,
          learnDays: plan.learnNewDays,
          tracks: lessonTracks(world, deviceId, plan.deviceEdifyId, Number(day) + 1),
        };
      }),
    )
    .on(
      'GET',
      edifyPaths.GET_EDIFY_ALBUMDETAIL,
      oldAnswerTo(EdifyApi.getEdifyAlbumDetail, ({ params, query: { deviceId, offset, limit } }) => {
        const { plans, cells } = timetableOf(world, deviceId);
        // The path names the plan, whereas tracks, name and cells below are looked up by the album
        // uid that the plan holds.
        const plan = plans.find((each) => each.deviceEdifyId === Number(params.deviceEdifyId));
        if (!plan) throw new Refusal('课程不存在', 404);
        const tracks = tracksOf(plan.uid);
        const days = lessonsOf(world, deviceId, findCourse(world, deviceId, plan.deviceEdifyId));
        // Progress goes out as the coming day, so 4 finished days are shown as 5; the route that
        // modifies the parameters takes the 1 off again. In the syllabus, rep is 1 for a new track
        // and 2 for a repeated one.
        return {
          detail: {
            ...plan,
            progress: plan.progress + 1,
            albumId: plan.uid,
            name: nameOf(plan.uid),
            cells: cells.filter(({ uid }) => uid === plan.uid),
            syllabusLessons: days.map(({ startDate, contents }) => ({
              startDate,
              lessons: contents.map(({ uid, isNew }) => ({
                uid,
                name: tracks.find((track) => track.uid === uid)?.name,
                rep: isNew ? 1 : 2,
              })),
            })),
          },
          tracks: tracks.slice(Number(offset), Number(offset) + Number(limit)),
        };
      }),
    )
    .on<Partial<AlbumPlan>>(
      'PATCH',
      edifyPaths.PATCH_EDIFY_MODIFY_PARAMS,
      oldAnswer(({ params: { deviceId, deviceEdifyId }, body }) => {
        const table = timetableOf(world, deviceId);
        const plan = table.plans.find((each) => each.deviceEdifyId === Number(deviceEdifyId));
        if (!plan) throw new Refusal('课程不存在', 404);
        // The app names the day that comes next, the plan counts those that are over.
        const progress = body.progress === undefined ? plan.progress : body.progress - 1;
        // The converted progress stands after the body, or the app's number would overwrite it.
        // The table is addressed by album uid here, not by the deviceEdifyId from the path.
        table.adjust(plan.uid, { ...body, progress });
        return {};
      }),
    )
    .on<{ id: number }>(
      'POST',
      edifyPaths.POST_EDIFY_RESTART,
      oldAnswer(({ params: { deviceId }, body: { id } }) => {
        timetableOf(world, deviceId).restart(id);
        return {};
      }),
    );
}
