import dayjs from 'dayjs';
import type { PlanCalls } from '@/framework/host/HostModules';
import type { Simulation } from './Simulation';

interface Cell {
  uid?: string | number;
  day?: number;
  start?: string;
  duration?: number;
}

const startOf = ({ start }: Cell) => dayjs(start).diff(dayjs(start).startOf('day'), 'second');
const endOf = (cell: Cell) => startOf(cell) + (cell.duration ?? 0);

/** Cells of one album that follow each other without a break become one. */
function mergeCells(cells: Cell[]): Cell[] {
  const merged: Cell[] = [];
  for (const cell of [...cells].sort((a, b) => startOf(a) - startOf(b))) {
    const before = merged.findLast(({ uid, day }) => uid === cell.uid && day === cell.day);
    if (before && endOf(before) >= startOf(cell)) {
      before.duration = Math.max(endOf(before), endOf(cell)) - startOf(before);
    } else merged.push({ ...cell });
  }
  return merged;
}

/** The listening plan of the current device. */
export function createPlanCalls({ phone }: Simulation): PlanCalls {
  const playOnDevice = () => phone.showToast('设备开始播放');
  return {
    // The simulated device reads its plan from the server's memory each time.
    setStudyPlanNeedRefresh: () => {},
    getMergeEdifyDurationCell: async (cells) => mergeCells(cells),
    goToAddEdifyTimeAndDate: (album, cells) =>
      phone.openNative({ code: 'EdifyTimeAndDateHome', params: { album, oldCells: cells, index: -1 } }),
    sendExecuteSchedule: playOnDevice,
    doDevicePlanSlice: playOnDevice,
    doEdifyContinue: playOnDevice,
    joinToCalendar: (album) =>
      phone.openNative({ code: 'EdifyTimeAndDateHome', params: { album: JSON.parse(album) as unknown, index: -1 } }),
  };
}
