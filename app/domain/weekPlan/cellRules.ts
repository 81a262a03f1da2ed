import { isSameId } from '@/framework/records/Id';
import { timeOfDay } from '@/widgets/lessons/lessonStart';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import type { TimeSlot, TimetableCell } from './TimetableCell';

export { timeOfDay, toCellStart } from '@/widgets/lessons/lessonStart';

const SECONDS_A_DAY = 86_400;

type Range = Pick<TimetableCell, 'start' | 'duration'>;

const endOf = ({ start, duration }: Range): number => timeOfDay(start) + duration;

/** Also cells that only touch collide. */
const overlaps = (a: Range, b: Range): boolean => endOf(a) >= timeOfDay(b.start) && endOf(b) >= timeOfDay(a.start);

const judgeCellsIsConflict = (a: TimetableCell, b: TimetableCell): boolean => a.day === b.day && overlaps(a, b);

const isSameSlot = (a: Range, b: Range): boolean =>
  timeOfDay(a.start) === timeOfDay(b.start) && a.duration === b.duration;

const isSameAlbum = (a: TimetableCell, b: TimetableCell): boolean => isSameId(a.uid, b.uid);

const judgeCellsIsEqual = (a: TimetableCell, b: TimetableCell): boolean =>
  a.day === b.day && isSameAlbum(a, b) && isSameSlot(a, b);

/** Takes each of the cells out once. */
function removeCellsFromAllCells(
  allCells: readonly TimetableCell[],
  removeCells: readonly TimetableCell[],
): TimetableCell[] {
  const rest = [...allCells];
  for (const cell of removeCells) {
    const place = rest.findIndex((other) => judgeCellsIsEqual(other, cell));
    if (place >= 0) rest.splice(place, 1);
  }
  return rest;
}

/** The cells of the table that the new ones collide with. */
const getConflictCells = (tableCells: readonly TimetableCell[], newCells: readonly TimetableCell[]): TimetableCell[] =>
  tableCells.filter((cell) => newCells.some((added) => judgeCellsIsConflict(cell, added)));

const compareCourseCells = (tableCells: readonly TimetableCell[], newCells: readonly TimetableCell[]): boolean =>
  getConflictCells(tableCells, newCells).length > 0;

/** New cells take the place of those that they collide with. */
const coverCellData = (tableCells: readonly TimetableCell[], newCells: readonly TimetableCell[]): TimetableCell[] => {
  const covered = new Set(getConflictCells(tableCells, newCells));
  return [...tableCells.filter((cell) => !covered.has(cell)), ...newCells];
};

/** Whether a time is taken, on one day or on any. */
const judgeConflictWithTime = (cells: readonly TimetableCell[], range: Range, day?: number): boolean =>
  cells.some((cell) => (day === undefined || cell.day === day) && overlaps(cell, range));

/** The whole week for the host's page: what is on the server, and what is new on the phone. */
const getWholeTable = (tableCells: readonly TimetableCell[], planCells: readonly TimetableCell[]): TimetableCell[] => [
  ...tableCells.map((cell) => ({ ...cell, isLocal: false })),
  ...planCells
    .filter((cell) => !tableCells.some((known) => judgeCellsIsEqual(known, cell)))
    .map((cell) => ({ ...cell, isLocal: true })),
];

/** A lesson may go on until the next day. */
const clockOf = (seconds: number): string => formatTimeOfDay(seconds % SECONDS_A_DAY);

const getTimeFromCells = (cells: TimetableCell[]): TimeSlot => {
  const { start, duration } = cells[0]!;
  const from = timeOfDay(start);
  const showTime = `${clockOf(from)}-${clockOf(from + duration)}`;
  return { start, duration, showTime, week: cells.map(({ day }) => day), cells };
};

/** The cells of an album by their start and length. */
function toTimeSlots(cells: readonly TimetableCell[], tableCells: readonly TimetableCell[] = []): TimeSlot[] {
  const groups: TimetableCell[][] = [];
  for (const cell of cells) {
    const group = groups.find(([first]) => isSameSlot(first!, cell));
    if (group) group.push(cell);
    else groups.push([cell]);
  }
  return groups.map((group) => ({ ...getTimeFromCells(group), isConflict: compareCourseCells(tableCells, group) }));
}

/** What the host's page of a time answers. Without an index it is a new one. */
export interface ChosenTimes {
  index: number;
  data: readonly { week: readonly number[]; start: string; duration: number }[];
}

/** The slots of an album after a time was added or changed; nothing when there is no such slot. */
function toAdjustCells(
  timeSlots: readonly TimeSlot[],
  { index, data }: ChosenTimes,
  album: Pick<TimetableCell, 'uid' | 'name'>,
): TimeSlot[] | undefined {
  const makeCells = ({ week, start, duration }: ChosenTimes['data'][number], known: readonly TimetableCell[] = []) =>
    week.map((day) => ({
      ...(known.find((cell) => cell.day === day) ?? { ...album, type: 'edify', day }),
      start,
      duration,
    }));
  if (index < 0) {
    const added = data.map((entry) => makeCells(entry)).filter((cells) => cells.length > 0);
    return [...timeSlots, ...added.map(getTimeFromCells)];
  }
  const slot = timeSlots[index];
  if (!slot?.cells.length) return undefined;
  const cells = data.flatMap((entry) => makeCells(entry, slot.cells));
  return timeSlots.flatMap((other) => {
    if (other !== slot) return other;
    return cells.length > 0 ? getTimeFromCells(cells) : [];
  });
}

/** What the host's page needs to change one of the slots. */
const getObjectAllcellsAndSelectCells = (allCells: readonly TimetableCell[], slot: TimeSlot, index: number) => ({
  oldCells: removeCellsFromAllCells(allCells, slot.cells),
  week: slot.week,
  index,
  duration: slot.duration,
  start: slot.start,
});

export const cellRules = {
  judgeCellsIsEqual,
  removeCellsFromAllCells,
  getConflictCells,
  compareCourseCells,
  coverCellData,
  judgeConflictWithTime,
  getWholeTable,
  toTimeSlots,
  toAdjustCells,
  getObjectAllcellsAndSelectCells,
};
