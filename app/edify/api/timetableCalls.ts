import { TIMETABLE_CHANGED } from '@/domain/weekPlan/onTimetableChange';
import type { TimetableCell } from '@/domain/weekPlan/TimetableCell';
import { DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { oldGet, oldGetRecord, oldPatch, oldPost, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { LessonRecord } from '@/widgets/lessons/EdifyLessonCell';
import type { AlbumPlanDetail } from '../records/AlbumPlanDetail';
import type { HistoryEntry } from '../records/HistoryEntry';
import type { LessonTrack, OldLesson } from '../records/OldLesson';
import { ofDevice } from './addresses';
import { edifyPaths } from './paths';

export interface TimetableBody {
  cells: TimetableCell[];
  range: number;
  newPlayPlan?: object[];
  /** "clean", when a whole official plan goes. */
  action?: string;
  edifyPlanId?: Id;
}

/** What the device plays at one time of a day. */
export interface Arrangement extends LessonRecord {
  uid: Id;
  albumId?: Id;
  start: string;
  algorithm?: string;
}

/** How a whole timetable leaves: the host and the pages that show it hear of it first. */
function send(path: string, body: object): Promise<object> {
  VLKNativePlugin.setStudyPlanNeedRefresh();
  DApplication.emit(TIMETABLE_CHANGED);
  return oldPost(ofDevice(path), body);
}

/** The older devices keep a timetable of cells, which is written whole. */
export const timetableCalls = {
  getEdifyCalendar: () =>
    oldGet<{ cells?: TimetableCell[]; pauseAt?: string }>(ofDevice(edifyPaths.GET_EDIFY_CALENDAR)),
  postEdifyCalendar: (body: TimetableBody) => send(edifyPaths.POST_EDIFY_CALENDAR, body),
  postEdifyRestart: (body: { id: Id; type: 'edify' }) => send(edifyPaths.POST_EDIFY_RESTART, body),
  patchEdifyStatus: (body: { status: 'executing' }) => {
    VLKNativePlugin.setStudyPlanNeedRefresh();
    return oldPatch(ofDevice(edifyPaths.PATCH_EDIFY_STATUS), body);
  },
  /** Where cells collide with what else the device does. */
  checkConflictInSchedule: (body: { cells: TimetableCell[] }) =>
    postQuestion<{ albumId?: Id }[]>(getUserApi(edifyPaths.POST_EDIFY_CALENDAR_CHECK), body),
  getEdifyCellIDS: () => oldGet<{ albumIds?: Id[] }>(ofDevice(edifyPaths.GET_EDIFY_CELL_IDS)),

  /** The lessons of a weekday, of which 0 is Sunday. */
  getEdifyArrangements: (day: number) =>
    oldGet<{ arrangements?: Arrangement[]; pauseAt?: string }>(ofDevice(edifyPaths.GET_EDIFY_ARRANGEMENTS, { day })),
  getEdifyMyArrange: (query: { offset: number; limit: number }) =>
    oldGet<{ arrange?: { uid?: Id }[]; history?: HistoryEntry[] }>(
      ofDevice(edifyPaths.GET_EDIFY_MY_ARRANGE, {}, query),
    ),
  getEdifyLesson: (query: { day: number; start: Id }) =>
    oldGetRecord<Sent<OldLesson>>(ofDevice(edifyPaths.GET_EDIFY_LESSON, {}, query)),
  getEdifyAlbumDetail: (deviceEdifyId: Id, query: { offset: number; limit: number }) =>
    oldGet<{ detail?: Sent<AlbumPlanDetail>; tracks?: LessonTrack[] }>(
      ofDevice(edifyPaths.GET_EDIFY_ALBUMDETAIL, { deviceEdifyId }, query),
    ),
  patchEdifyModifyParams: (deviceEdifyId: Id, body: object) =>
    oldPatch(ofDevice(edifyPaths.PATCH_EDIFY_MODIFY_PARAMS, { deviceEdifyId }), body),
};
