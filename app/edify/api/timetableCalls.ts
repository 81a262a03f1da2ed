import { TIMETABLE_CHANGED } from '@/domain/weekPlan/onTimetableChange';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';
import { post } from '@/framework/http/requests';
import { ofDevice } from './addresses';
import { edifyPaths } from './paths';

type Id = number | string;

export interface TimetableBody {
  cells: TimetableCell[];
  range: number;
  newPlayPlan?: object[];
  /** "clean", when a whole official plan goes. */
  action?: string;
  edifyPlanId?: Id;
}

/** How a whole timetable leaves: the host and the pages that show it hear of it first. */
async function send(call: () => Promise<object>): Promise<object> {
  VLKNativePlugin.setStudyPlanNeedRefresh();
  DApplication.emit(TIMETABLE_CHANGED);
  return call();
}

/** The older devices keep a timetable of cells, which is written whole. */
export const timetableCalls = {
  getEdifyCalendar: async () =>
    HttpWrap.promiseGet<{ cells?: TimetableCell[]; pauseAt?: string }>(await ofDevice(edifyPaths.GET_EDIFY_CALENDAR)),
  postEdifyCalendar: async (body: TimetableBody) => {
    const address = await ofDevice(edifyPaths.POST_EDIFY_CALENDAR);
    return send(() => HttpWrap.promisePost(address, body));
  },
  postEdifyRestart: async (body: { id: Id; type: 'edify' }) => {
    const address = await ofDevice(edifyPaths.POST_EDIFY_RESTART);
    return send(() => HttpWrap.promisePost(address, body));
  },
  patchEdifyStatus: async (body: { status: 'executing' }) => {
    const address = await ofDevice(edifyPaths.PATCH_EDIFY_STATUS);
    VLKNativePlugin.setStudyPlanNeedRefresh();
    return HttpWrap.promisePatch(address, body);
  },
  /** Where cells collide with what else the device does. */
  checkConflictInSchedule: (body: { cells: TimetableCell[] }) =>
    post<{ albumId?: Id }[] | undefined>(getUserApi(edifyPaths.POST_EDIFY_CALENDAR_CHECK), body),
  getEdifyCellIDS: async () => HttpWrap.promiseGet<{ albumIds?: Id[] }>(await ofDevice(edifyPaths.GET_EDIFY_CELL_IDS)),

  /** The lessons of a weekday, of which 0 is Sunday. */
  getEdifyArrangements: async (day: number) =>
    HttpWrap.promiseGet<{ arrangements?: object[]; pauseAt?: string }>(
      await ofDevice(edifyPaths.GET_EDIFY_ARRANGEMENTS, { day }),
    ),
  getEdifyMyArrange: async (query: { offset: number; limit: number }) =>
    HttpWrap.promiseGet<{ arrange?: { uid?: Id }[]; history?: object[] }>(
      await ofDevice(edifyPaths.GET_EDIFY_MY_ARRANGE, {}, query),
    ),
  getEdifyLesson: async (query: { day: number; start: Id }) =>
    HttpWrap.promiseGet<object>(await ofDevice(edifyPaths.GET_EDIFY_LESSON, {}, query)),
  getEdifyAlbumDetail: async (deviceEdifyId: Id, query: { offset: number; limit: number }) =>
    HttpWrap.promiseGet<{ detail?: object; tracks?: object[] }>(
      await ofDevice(edifyPaths.GET_EDIFY_ALBUMDETAIL, { deviceEdifyId }, query),
    ),
  patchEdifyModifyParams: async (deviceEdifyId: Id, body: object) =>
    HttpWrap.promisePatch(await ofDevice(edifyPaths.PATCH_EDIFY_MODIFY_PARAMS, { deviceEdifyId }), body),
};
