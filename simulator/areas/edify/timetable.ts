/*
 * Translates between the courses of a device and the week of cells with album settings that older
 * pages read and write. It keeps no data of its own: every getter reads the shared courses and
 * rules, and every setter writes to them, so both kinds of pages see one state. Albums are named
 * by their uid and matched to a course; where the album has none, a course is added, even when a
 * method only asks for something. Days count from 0 here and from 1 in the courses.
 */
import { toCellStart } from '@/domain/weekPlan/cellRules';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { LEARNING_TYPE } from '@/edify/records/learning';
import type { World } from '../../world/World';
import { findAlbum } from '../content/catalogue';
import { rulesOf } from '../guard/rules';
import {
  addCourse,
  coursesOf,
  endCourse,
  isRunning,
  type StoredCourse,
  setStatus,
  setTimes,
  statusOf,
  timesOf,
} from './courses';

/** How an older device plays one of its albums. */
export interface AlbumPlan {
  /**
   * The album's uid. The course's own uid is deviceEdifyId.
   */
  uid: number;
  deviceEdifyId: number;
  algorithm: string;
  learnNewCnt: number;
  /** 0 is Sunday. */
  learnNewDays: number[];
  repeat: number;
  cycle: number;
  progress: number;
}

/** The older devices' names of the ways to learn. */
const ALGORITHMS: Record<string, string> = {
  [LEARNING_TYPE.SUPER_EBBINGHAUS]: 'SuperEbbinghaus',
  [LEARNING_TYPE.RESTART_EVERYDAY]: 'RestartEveryday',
  [LEARNING_TYPE.SEQUENCE]: 'Sequence',
  [LEARNING_TYPE.PSYCH]: 'Psych',
};

const FINISHED = 'FINISHED';

/** The time as it is written: phones in other places count other instants. */
export const clockOf = (start: unknown): string => String(start).slice(11, 16);

export const nameOf = (albumId: unknown): string => findAlbum(albumId)?.name ?? '已下架的专辑';

/**
 * The device's courses as its older pages know them: a week of cells, each with an album, and a way to go through each
 * album. Whatever is changed here stands in the device's one plan.
 */
export class Timetable {
  constructor(
    private readonly world: World,
    private readonly deviceId: string | undefined,
  ) {}

  /** The device's schedules rest all at once. */
  get pauseAt(): string {
    // Only 0 means that nothing rests. Any other stamp shows the same fixed time, so the time
    // given to the setter doesn't come back.
    return rulesOf(this.world, this.deviceId).schedulePauseDeadlineStamp === 0 ? '' : '2026-12-24 08:00:00';
  }

  set pauseAt(since: string) {
    rulesOf(this.world, this.deviceId).schedulePauseDeadlineStamp = since ? -1 : 0;
  }

  private get running(): StoredCourse[] {
    const { world, deviceId } = this;
    // filter makes a new array, so the cells setter can end courses while it goes through this
    // one.
    return coursesOf(world, deviceId).list.filter((course) => isRunning(world, deviceId, course));
  }

  get cells(): TimetableCell[] {
    const { world, deviceId } = this;
    // A course with two times on three weekdays each gives six cells.
    return this.running.flatMap((course) =>
      timesOf(world, deviceId, course).flatMap(({ startTime, duration, weekdays }) => {
        const [hour = 0, minutes = 0] = startTime.split(':').map(Number);
        const start = toCellStart(hour * 3600 + minutes * 60);
        const { sourceId: uid, uid: deviceEdifyId, name } = course;
        return weekdays.map((day) => ({
          uid,
          name,
          albumName: name,
          deviceEdifyId,
          day: day - 1,
          start,
          duration,
          type: 'edify',
        }));
      }),
    );
  }

  /** The week is written whole: what isn't in it, the device no longer has. */
  set cells(cells: TimetableCell[]) {
    const { world, deviceId } = this;
    // The ids are made numbers because Map.has compares without conversion: '4511' wouldn't find
    // the sourceId 4511, and its course would be ended.
    const albums = Map.groupBy(cells, ({ uid }) => Number(uid));
    // An empty week ends every running course.
    for (const course of this.running) if (!albums.has(course.sourceId)) endCourse(world, deviceId, course);
    for (const [albumId, ofAlbum] of albums) {
      // Cells of an album with the same clock time and duration become one slot: Monday and
      // Wednesday at 07:30 for 1800 give weekdays 2 and 4. A Wednesday cell of another duration
      // would be a slot of its own.
      const times = Map.groupBy(ofAlbum, ({ start, duration }) => `${clockOf(start)} ${duration}`);
      const slots = [...times.values()].map((group) => {
        // groupBy makes no empty groups, so there is a first cell, and all cells of the group
        // share its start and duration.
        const { start, duration } = group[0]!;
        return { startTime: clockOf(start), duration, weekdays: group.map(({ day }) => day + 1) };
      });
      // Hands over all slots of the album in one call, which is why they are gathered first.
      setTimes(world, deviceId, this.courseOf(albumId), slots);
    }
  }

  get plans(): AlbumPlan[] {
    // Ended courses are in here too, as planOf may ask for one. A way to learn without an older
    // name keeps its own.
    return coursesOf(this.world, this.deviceId).list.map((course) => ({
      uid: course.sourceId,
      deviceEdifyId: course.uid,
      algorithm: ALGORITHMS[course.learningMode] ?? course.learningMode,
      learnNewCnt: course.newLearningNum,
      learnNewDays: (course.newLearningWeekdays ?? []).map((day) => day - 1),
      repeat: course.repeatNum,
      cycle: course.cycleNum,
      progress: course.learnDays,
    }));
  }

  planOf(albumId: unknown): AlbumPlan {
    // Looks up by the course's uid, as an album can have an ended course beside a running one. The
    // result relies on addCourse putting a new course into the list.
    const { uid } = this.courseOf(Number(albumId));
    return this.plans.find(({ deviceEdifyId }) => deviceEdifyId === uid)!;
  }

  adjust(albumId: unknown, change: Partial<AlbumPlan>): void {
    const course = this.courseOf(Number(albumId));
    const { algorithm, learnNewCnt, learnNewDays, repeat, cycle, progress } = change;
    // Reads ALGORITHMS backwards. A missing or unknown name finds nothing and leaves the
    // learningMode as it is.
    const learningMode = Object.keys(ALGORITHMS).find((mode) => ALGORITHMS[mode] === algorithm);
    // Object.assign ignores undefined and false, so only given fields change. The comparisons with
    // undefined let a 0 through, such as progress 0, and an empty learnNewDays clears the
    // weekdays. This writes into the stored course itself.
    Object.assign(
      course,
      learningMode && { learningMode },
      learnNewCnt !== undefined && { newLearningNum: learnNewCnt },
      learnNewDays && { newLearningWeekdays: learnNewDays.map((day) => day + 1) },
      repeat !== undefined && { repeatNum: repeat },
      cycle !== undefined && { cycleNum: cycle },
      progress !== undefined && { learnDays: progress },
    );
  }

  isFinished(albumId: unknown): boolean {
    return statusOf(this.world, this.deviceId, this.courseOf(Number(albumId))) === FINISHED;
  }

  finish(albumId: number): void {
    setStatus(this.world, this.deviceId, this.courseOf(albumId), FINISHED);
  }

  restart(albumId: number): void {
    const course = this.courseOf(albumId);
    // The same course is used again: its uid and settings stay, and only the days learned start
    // over.
    course.learnDays = 0;
    setStatus(this.world, this.deviceId, course);
  }

  /** One that was heard before goes on where it ended. */
  private courseOf(albumId: number): StoredCourse {
    const isOfAlbum = ({ sourceId }: StoredCourse) => sourceId === albumId;
    // A running course goes before an ended one of the same album, wherever they stand in the
    // list.
    const known = this.running.find(isOfAlbum) ?? coursesOf(this.world, this.deviceId).list.find(isOfAlbum);
    return known ?? addCourse(this.world, this.deviceId, albumId);
  }
}

/**
 * Ids become text, but undefined stays undefined and doesn't turn into the word 'undefined'.
 */
export const timetableOf = (world: World, deviceId?: number | string): Timetable =>
  new Timetable(world, deviceId === undefined ? undefined : String(deviceId));
