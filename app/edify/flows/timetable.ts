import dayjs from 'dayjs';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { type ChosenTimes, timeOfDay, toCellStart } from '@/domain/weekPlan/cellRules';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { type BaseController, DApplication, LoadedValue, SharedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { VLKNotification } from '@/framework/host/VLKNotification';
import { keepName } from '@/framework/http/inNameOf';
import type { Id } from '@/framework/records/Id';
import { rowsWith } from '@/framework/records/rowsWith';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { EdifyApi } from '../api/EdifyApi';
import type { TimetableBody } from '../api/timetableCalls';

export interface Timetable {
  cells: TimetableCell[];
  isPaused: boolean;
}

/** Starts come in several forms; here all are alike, so that they can be compared and grouped. */
const align = <Cell extends { start: string | number; duration?: number }>(cell: Cell) => ({
  ...cell,
  duration: cell.duration ?? 0,
  start: toCellStart(timeOfDay(cell.start)),
});

export async function readTimetable(): Promise<Timetable> {
  const { cells, pauseAt } = await EdifyApi.getEdifyCalendar();
  return { cells: rowsWith(cells, 'day', 'start').map(align), isPaused: Boolean(pauseAt) };
}

const shared = new SharedValue<Timetable>();

/** The page's timetable. It is written whole, so what hasn't been read is never written. */
export const loadTimetable = (
  page: BaseController,
  show: (table: Timetable) => void = () => {},
): LoadedValue<Timetable> =>
  new LoadedValue<Timetable>(page, {
    load: readTimetable,
    movingFields: ['isPaused'],
    show: ({ value }) => value && show(value),
    shared,
  });

/** The host joins what belongs together. */
export async function postTimetable(
  cells: TimetableCell[],
  more: Partial<TimetableBody> = {},
): Promise<TimetableCell[]> {
  const post = keepName(EdifyApi.postEdifyCalendar);
  const merged = (await VLKNativePlugin.getMergeEdifyDurationCell(cells)) as TimetableCell[];
  await post({ cells: merged, range: 24, ...more });
  announcePlan();
  return merged;
}

/** Takes albums out of the device's week. Answers whether they are gone. */
export function removeAlbumFromTable(
  table: LoadedValue<Timetable>,
  uids: readonly Id[],
  more?: Partial<TimetableBody>,
): Promise<boolean> {
  const removed = new Set(uids.map(String));
  return table.change(async ({ cells, ...rest }) => {
    const kept = cells.filter(({ uid }) => !removed.has(String(uid)));
    return { ...rest, cells: await postTimetable(kept, more) };
  });
}

/** Nothing can be changed while the timetable is paused: the parent may let it go on first. Answers what they want. */
export async function askToResume(page: BaseController, onResumed: () => void): Promise<boolean | undefined> {
  const isAgreed = await confirm(page, '课表已暂停，是否立即恢复', { title: '提示', enterTitle: '立即恢复' });
  if (isAgreed && (await resumeTable(page))) onResumed();
  return isAgreed;
}

export async function resumeTable(page: BaseController): Promise<boolean> {
  if (!(await callOnce(page, () => EdifyApi.patchEdifyStatus({ status: 'executing' })))) return false;
  DApplication.showToast('课表已恢复');
  announcePlan();
  return true;
}

/** The host's page names an hour of the phone's clock. Where that is one of UTC, it isn't meant as a cell's would be. */
const readChosen = (start: string | number): string | number =>
  /(Z|[+-]00:?00)$/.test(String(start)) ? dayjs(start).format('YYYY-MM-DDTHH:mm:ss') : start;

/** What the host's page of a time answers goes to the page that is open. */
export function onTimesChosen(page: BaseController, take: (times: ChosenTimes) => void): void {
  const handle = ({
    index,
    data,
  }: {
    index: number;
    data: { week: number[]; start: string | number; duration: number }[];
  }) => {
    if (page.controllerIsActive)
      take({ index, data: data.map((time) => align({ ...time, start: readChosen(time.start) })) });
  };
  const { onEdifyTimeModify: below } = VLKNotification;
  VLKNotification.onEdifyTimeModify = handle;
  page.endWithScreen({
    remove: () => {
      if (VLKNotification.onEdifyTimeModify === handle) VLKNotification.onEdifyTimeModify = below;
    },
  });
}
