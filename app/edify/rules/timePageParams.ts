import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import type { TimeSlot, TimetableCell } from '@/domain/weekPlan/TimetableCell';

/** What the host's page of a time has to know: the slot, what is taken, and the whole week. */
export function timePageParams(
  tableCells: readonly TimetableCell[],
  planCells: readonly TimetableCell[],
  slot: TimeSlot,
  index: number,
): Record<string, unknown> {
  const params = EdifyUtil.getObjectAllcellsAndSelectCells(planCells, slot, index);
  const oldCells = [...params.oldCells, ...tableCells];
  return { ...params, oldCells, tableCells: EdifyUtil.getWholeTable(tableCells, planCells) };
}
