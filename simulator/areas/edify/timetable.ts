import { toCellStart } from '@/domain/weekPlan/cellRules';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { findAlbum } from '../content/catalogue';
import { rulesOf } from '../guard/rules';

/** How an older device plays one of its albums. */
export interface AlbumPlan {
  uid: number;
  deviceEdifyId: number;
  algorithm: string;
  learnNewCnt: number;
  learnNewDays: number[];
  repeat: number;
  cycle: number;
  progress: number;
}

const WORKDAYS = [1, 2, 3, 4, 5];

const FIRST: [albumId: number, algorithm: string, days: number[], hour: number, minutes: number, progress: number][] = [
  [4511, 'SuperEbbinghaus', WORKDAYS, 7, 30, 5],
  [4517, 'Sequence', WORKDAYS, 19, 0, 2],
  [4501, 'Psych', [6, 0], 20, 0, 0],
  [4503, 'RestartEveryday', [6], 10, 0, 12],
];

const newPlan = (uid: number, place: number, more: Partial<AlbumPlan> = {}): AlbumPlan => ({
  uid,
  deviceEdifyId: 5100 + place,
  algorithm: 'SuperEbbinghaus',
  learnNewCnt: 3,
  learnNewDays: [0, 1, 2, 3, 4, 5, 6],
  repeat: 1,
  cycle: 2,
  progress: 0,
  ...more,
});

/** The week of an older device, and how it goes through each album. */
export const timetableOf = rememberByDevice((world, deviceId) => {
  const albums = world.isEmpty ? [] : FIRST;
  return {
    /** The device's schedules rest all at once. */
    get pauseAt(): string {
      return rulesOf(world, deviceId).schedulePauseDeadlineStamp === 0 ? '' : '2026-12-24 08:00:00';
    },
    set pauseAt(since: string) {
      rulesOf(world, deviceId).schedulePauseDeadlineStamp = since ? -1 : 0;
    },
    /** Albums that have been heard to their end. */
    finished: new Set(albums.slice(-1).map(([uid]) => uid)),
    plans: albums.map(([uid, algorithm, , , , progress], place) => newPlan(uid, place, { algorithm, progress })),
    cells: albums.flatMap(([uid, , days, hour, minutes]) =>
      days.map((day) => ({ uid, day, start: toCellStart(hour * 3600 + minutes * 60), duration: 1800, type: 'edify' })),
    ) as TimetableCell[],
  };
});

/** As many albums as a family may have, each on Sunday evenings. */
export function fillTimetable(world: World): void {
  const { cells } = timetableOf(world, world.currentDeviceId);
  for (let place = 0; place < 10; place++) {
    const start = toCellStart(21 * 3600 + place * 600);
    cells.push({ uid: 4501 + place, day: 0, start, duration: 300, type: 'edify' });
  }
}

export const nameOf = (albumId: unknown): string => findAlbum(albumId)?.name ?? '已下架的专辑';

export function planOfAlbum(world: World, deviceId: string | undefined, albumId: unknown): AlbumPlan {
  const { plans } = timetableOf(world, deviceId);
  const known = plans.find(({ uid }) => uid === Number(albumId));
  const plan = known ?? newPlan(Number(albumId), plans.length);
  if (!known) plans.push(plan);
  return plan;
}

/** The time as it is written: phones in other places count other instants. */
export const clockOf = (start: unknown): string => String(start).slice(11, 16);

/** These know nothing of courses that the server works out. */
export const isOlder = (world: World, deviceId: string | undefined): boolean =>
  world.devices.some(({ uid, codeName }) => String(uid) === String(deviceId) && codeName === 'vlkd2');

/** What such a device plays on a day, of which 0 is Sunday, as its plan shows it. */
export const timetableSchedules = (world: World, deviceId: string | undefined, day: number) =>
  isOlder(world, deviceId)
    ? timetableOf(world, deviceId)
        .cells.filter((cell) => cell.day === day)
        .map(({ uid, start }, index) => {
          const [hour = 0, minutes = 0] = clockOf(start).split(':').map(Number);
          const content = { uid, name: nameOf(uid) };
          return { uid: 9100 + day * 20 + index, remindType: 'edify', hour, minutes, daysOfWeek: [day + 1], content };
        })
    : [];
