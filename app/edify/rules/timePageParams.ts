import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import type { TimeSlot, TimetableCell } from '@/domain/weekPlan/TimetableCell';
import type { HostPages } from '@/framework/jumps/HostPages';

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
  return { ...params, oldCells, tableCells: EdifyUtil.getWholeTable(saved, planCells) };
}
