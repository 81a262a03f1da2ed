/*
 * Gathers the requests of the schedule pages in one object, so that pages and flows need a single
 * import. Its own entries build an address from schedulePaths and pass it to get, getIfAny or
 * post. The others are taken unchanged from the shared calls for alarms, device settings, albums
 * and parent rules, so a change there reaches these pages, too.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { albumCalls } from '@/domain/albums/albumCalls';
import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { ruleCalls } from '@/domain/parentRules/ruleCalls';
import { alarmCalls } from '@/domain/weekPlan/alarmCalls';
import { postDeleteSchedule } from '@/domain/weekPlan/postDeleteSchedule';
import type { ScheduleTypeEntry } from '@/domain/weekPlan/ScheduleTypeEntry';
import { schedulePaths } from '@/domain/weekPlan/schedulePaths';
import type { JumpRecord } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';

interface Albums {
  datas?: Album[];
  count?: number;
}

/** What may follow a course that the child has finished. */
export interface FinishedOperations {
  /** The kinds of contents that can take its place. */
  replacedTypes?: string[];
  /**
   * Comes as a boolean or as a number, so a comparison with true would miss a 1.
   */
  denyReplace?: boolean | number;
}

/** The device's week plan and alarms, and what they can play. */
export const ScheduleApi = {
  /** The schedules of one weekday, of which 1 is Sunday. */
  getDaySchedule: (weekday: number, noAlarm: boolean) =>
    getIfAny<object[]>(getUserApi(schedulePaths.GET_MIRELO_SCHEDULE, {}, { weekday, noAlarm })),
  postAddSchedule: (body: object) => post(getUserApi(schedulePaths.POST_SCHEDULEALARM_ADD), body),
  // The uid tells which schedule is meant and the weekday goes along as a query; the body holds
  // the changed fields, as ScheduleDraft.toBody builds them.
  postEditSchedule: (uid: Id, body: object, query: { weekday: number }) =>
    post(getUserApi(schedulePaths.POST_SCHEDULEALARM_EDIT, { uid }, query), body),
  postDeleteSchedule,
  getScheduleTypes: () => getIfAny<ScheduleTypeEntry[]>(getUserApi(schedulePaths.GET_SCHEDULE_TYPE_LIST)),
  getSettingPortal: () => get<{ name?: string; jump?: JumpRecord }>(getUserApi(schedulePaths.GET_SETTINGS_PORTAL)),

  ...alarmCalls,
  postSettingFetch: deviceSettingCalls.postSettingFetch,
  patchSettingItems: deviceSettingCalls.patchSettingItems,

  getAlbumListType: albumCalls.getAlbumListBy,
  getRepeatClassifyList: () => getIfAny<object[]>(getUserApi(schedulePaths.GET_SCHEDULE_REPEAT_CLASSIFY_LIST)),
  getRepeatAlbumList: (catId: Id, query: QueryParams) =>
    getIfAny<Albums>(getUserApi(schedulePaths.GET_SCHEDULE_REPEAT_ALBUM_LIST, { catId }, query)),
  getOnSearchAlbum: (query: QueryParams) =>
    getIfAny<Albums>(getUserApi(schedulePaths.GET_SEARCH_REPEAT_ALBUM, {}, query)),
  // The type stands behind the spread, so a caller's query can set the paging but can't ask for
  // another type.
  getCollectionList: (query: QueryParams) =>
    getIfAny<{ datas?: object[]; count?: number }>(
      getUserApi(schedulePaths.GET_COLLECTION_LIST, {}, { ...query, type: 'COLLECTION' }),
    ),
  // Offset and limit are counted in albums: a list that already shows 20 asks for the next ones
  // with offset 20.
  getAlbumAmongCollection: (uid: Id, offset: number, limit: number) =>
    getIfAny<Albums>(getUserApi(schedulePaths.GET_COLLECTION_ALBUM_LIST, { uid }, { offset, limit })),

  getParentGuardConfig: ruleCalls.getParentGuardConfig,
  postParentGuardConfig: ruleCalls.postParentGuardConfig,

  getEdifyFinishedOPerate: (courseId: Id) =>
    get<FinishedOperations>(getUserApi(schedulePaths.GET_EDIFY_FINISHED_OPERATE_PROFILE, { courseId })),
  // Sent with POST, although the name of its path begins with GET.
  postEdifyAgainStart: (courseId: Id) => post(getUserApi(schedulePaths.GET_EDIFY_AGAIN_START, { courseId })),
};
