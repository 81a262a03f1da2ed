import type { CourseSlots } from '@/domain/weekPlan/CourseSlot';
import { timeOfDay } from '@/domain/weekPlan/cellRules';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import type { Id } from '@/framework/records/Id';
import { formatWeekday } from '@/framework/utils/weekdays';
import { deviceTime } from '@/framework/utils/zones';
import { clockOfStart } from '@/widgets/lessons/lessonStart';

/** Something in the grid of a week; column 0 is Sunday. */
export interface WeekCell {
  name: string;
  startTime: string;
  position: { x: number; length: number };
  color: string;
  deviceEdifyId: Id;
}

export const TIME_TYPE = { MORNING: 'MORNING', AFTERNOON: 'AFTERNOON', NIGHT: 'NIGHT' } as const;

export interface WeekBand {
  type: keyof typeof TIME_TYPE;
  data: WeekCell[];
  /** The rows: every start, once. */
  timeSet: string[];
}

const PALETTE = [
  '#95DF6C',
  '#FFC95C',
  '#80D0F9',
  '#FF9393',
  '#E1AADA',
  '#8FE3D0',
  '#FCBB52',
  '#95DF6C',
  '#FFC95C',
  '#80D0F9',
];
const NOT_SAVED = '#E1E1E1';

const colorAt = (place: number): string => PALETTE[place % PALETTE.length]!;

/** Which column a weekday has, of which 0 is Sunday: the week may begin with today. */
const columnOf = (day: number, firstDayIsToday: boolean): number =>
  firstDayIsToday ? (day - deviceTime().getDay() + 7) % 7 : day;

/** The names over the columns. */
export const columnNames = (firstDayIsToday = false): string[] => {
  const days = Array.from({ length: 7 }, (_, day) => day);
  if (!firstDayIsToday) return days.map(formatWeekday);
  const today = deviceTime().getDay();
  return days.map((distance) => (distance === 0 ? '今天' : formatWeekday(today + distance)));
};

/** 1, 2, 3, 5 become 1 to 3, and 5. */
export function sortByContine(days: readonly number[]): number[][] {
  const runs: number[][] = [];
  for (const day of [...new Set(days)].sort((a, b) => a - b)) {
    const run = runs.at(-1);
    if (run?.at(-1) === day - 1) run.push(day);
    else runs.push([day]);
  }
  return runs;
}

/** The courses of the newer devices, coloured by their first day. */
export const cellsOfCourses = (courses: readonly CourseSlots[]): WeekCell[] =>
  courses.flatMap(({ title = '', schedules = [] }) =>
    schedules.flatMap(({ weekdays, startTime }) =>
      sortByContine(weekdays).map((run) => ({
        name: title,
        startTime,
        position: { x: run[0]! - 1, length: run.length },
        color: colorAt(Math.min(...weekdays) - 1),
        deviceEdifyId: 0,
      })),
    ),
  );

/** The timetable of the older devices: each album has a colour, and is grey while it isn't saved. */
export function cellsOfTable(cells: readonly TimetableCell[], firstDayIsToday = false): WeekCell[] {
  const albums = [...new Set(cells.map(({ uid }) => String(uid)))];
  const slots = Map.groupBy(cells, ({ uid, start, isLocal = false }) => [uid, timeOfDay(start), isLocal].join());
  const placeOf = ({ day }: TimetableCell): number => columnOf(day, firstDayIsToday);
  return [...slots.values()].flatMap((slot) =>
    sortByContine(slot.map(placeOf)).map((run) => {
      const first = slot.find((cell) => placeOf(cell) === run[0])!;
      return {
        name: first.albumName ?? first.name ?? '',
        startTime: clockOfStart(first.start),
        position: { x: run[0]!, length: run.length },
        color: first.isLocal ? NOT_SAVED : colorAt(albums.indexOf(String(first.uid))),
        deviceEdifyId: first.deviceEdifyId ?? 0,
      };
    }),
  );
}

const bandOf = (startTime: string): WeekBand['type'] => {
  const hour = Number(startTime.slice(0, 2));
  if (hour < 12) return TIME_TYPE.MORNING;
  return hour < 19 ? TIME_TYPE.AFTERNOON : TIME_TYPE.NIGHT;
};

export const timesOf = (cells: readonly WeekCell[]): string[] =>
  [...new Set(cells.map(({ startTime }) => startTime))].sort();

/** Morning, afternoon and night, as far as something happens then. */
export const sortModelWithTimeType = (cells: readonly WeekCell[]): WeekBand[] =>
  Object.values(TIME_TYPE)
    .map((type) => ({ type, data: cells.filter(({ startTime }) => bandOf(startTime) === type) }))
    .filter(({ data }) => data.length > 0)
    .map((band) => ({ ...band, timeSet: timesOf(band.data) }));
