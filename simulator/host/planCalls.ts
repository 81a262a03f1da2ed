/*
 * Serves the listening plan: merges its time cells, opens the page that edits them and plays an
 * entry on the current device. Playing first finds the content for the call, then hands it to the
 * device, and a toast tells whether it started.
 */
import { secondsOf } from '@/domain/weekPlan/EdifyTableUtil';
import type { PlanCalls } from '@/framework/host/HostModules';
import { findPushed } from '../device/findPushed';
import { playOnDevice } from '../device/playOnDevice';
import type { Simulation } from './Simulation';

interface Cell {
  uid?: string | number;
  day?: number;
  start?: string;
  duration?: number;
}

/** As it is written. */
const startOf = ({ start = '' }: Cell) => secondsOf(start.slice(11, 16));
/**
 * A cell without a duration ends where it starts.
 */
const endOf = (cell: Cell) => startOf(cell) + (cell.duration ?? 0);

/** Cells of one album that follow each other without a break become one. */
function mergeCells(cells: Cell[]): Cell[] {
  const merged: Cell[] = [];
  // Sorted by the time of day alone: "2024-03-08 07:30:00" gives "07:30", and the date plays no
  // part. The copy keeps the caller's array in its order.
  for (const cell of [...cells].sort((a, b) => startOf(a) - startOf(b))) {
    // Thanks to the sorting, the last merged cell of the same album and day is the only one this
    // cell can touch. Cells of others in between don't matter.
    const before = merged.findLast(({ uid, day }) => uid === cell.uid && day === cell.day);
    if (before && endOf(before) >= startOf(cell)) {
      // Cells at 07:00 and 07:20 of 1800 seconds each become one at 07:00 of 3000. The maximum
      // keeps a cell that lies inside the other from shortening it. Only the copy made below is
      // changed, not the caller's cell.
      before.duration = Math.max(endOf(before), endOf(cell)) - startOf(before);
    } else merged.push({ ...cell });
  }
  return merged;
}

/** The listening plan of the current device. */
export function createPlanCalls({ world, phone }: Simulation): PlanCalls {
  async function play(call: string, content: object): Promise<void> {
    const isPlaying = playOnDevice(world, await findPushed(world, call, content));
    phone.showToast(isPlaying ? '设备开始播放' : '设备已离线');
  }
  return {
    // The simulated device reads its plan from the server's memory each time.
    setStudyPlanNeedRefresh: () => {},
    getMergeEdifyDurationCell: async (cells) => mergeCells(cells),
    goToAddEdifyTimeAndDate: (album, cells) =>
      phone.openNative({ code: 'EdifyTimeAndDateHome', params: { album, oldCells: cells, index: -1 } }),
    sendExecuteSchedule: (item) => void play('sendExecuteSchedule', item),
    doDevicePlanSlice: (index, start, albumId) => void play('doDevicePlanSlice', { index, start, albumId }),
    doEdifyContinue: (entry) => void play('doEdifyContinue', entry),
    joinToCalendar: (album) =>
      phone.openNative({ code: 'EdifyTimeAndDateHome', params: { album: JSON.parse(album) as unknown, index: -1 } }),
  };
}
