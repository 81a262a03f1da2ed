import dayjs from 'dayjs';
import { timeOfDay } from '@/domain/weekPlan/cellRules';
import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import type { TimeSlot, TimetableCell } from '@/domain/weekPlan/TimetableCell';
import type { HostPages } from '@/framework/jumps/HostPages';

/** The host's page of a time goes by the phone's clock: it gets the hour that a cell names as one of the phone's own. */
export const onPhoneClock = <Cell extends Pick<TimetableCell, 'start'>>(cell: Cell): Cell => ({
  ...cell,
  start: dayjs(new Date(1970, 0, 1, 0, 0, timeOfDay(cell.start))).format(),
});

/**
 * What the host's page of a time has to know: the slot, what is taken, and the whole week. Some cells of the plan may be on
 * the server already.
 */
export function timePageParams(
  tableCells: readonly TimetableCell[],
  planCells: readonly TimetableCell[],
  slot: TimeSlot,
  index: number,
  savedCells: readonly TimetableCell[] = [],
): HostPages['EdifyTimeAndDateHome'] {
  const params = EdifyUtil.getObjectAllcellsAndSelectCells(planCells, slot, index);
  const oldCells = [...params.oldCells, ...tableCells];
  const isSaved = (cell: TimetableCell) => savedCells.some((saved) => EdifyUtil.judgeCellsIsEqual(saved, cell));
  const saved = [...tableCells, ...planCells.filter(isSaved)];
  const wholeTable = EdifyUtil.getWholeTable(saved, planCells);
  return { ...onPhoneClock(params), oldCells: oldCells.map(onPhoneClock), tableCells: wholeTable.map(onPhoneClock) };
}
