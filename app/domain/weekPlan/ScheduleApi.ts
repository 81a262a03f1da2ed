/*
 * Collects what the week plan pages ask of the server: schedules, alarms, albums to repeat, and
 * what may follow a finished course. Some methods build their own requests from `schedulePaths`;
 * the others are the very functions of `SettingApi`, `AlbumApi` and `ruleCalls`, offered here
 * under one roof. Those are read once, when this module is loaded, so the modules they come from
 * must have been set up by then. An import circle between them could break that.
 */
import type { JumpRecord } from '@/framework/host';
import { getUserApi } from '@/framework/http/addresses';
import { get, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import { AlbumApi } from '../albums/AlbumApi';
import type { Album } from '../albums/AlbumEntity';
import { SettingApi } from '../deviceSettings/api/SettingApi';
import { ruleCalls } from '../parentRules/ruleCalls';
import type { ScheduleTypeEntry } from './ScheduleTypeEntry';
import { schedulePaths } from './schedulePaths';

interface Albums {
  datas?: Album[];
  count?: number;
}

/** What may follow a course that the child has finished. */
export interface FinishedOperations {
  /** The kinds of contents that can take its place. */
  replacedTypes?: string[];
  /**
   * Either a boolean or a number, so test whether it is truthy: a comparison with true would miss
   * a 1.
   */
  denyReplace?: boolean | number;
}

/** The device's week plan and alarms, and what they can play. */
export const ScheduleApi = {
  /** The schedules of one weekday, of which 1 is Sunday. */
  getDaySchedule: (weekday: number, noAlarm: boolean) =>
    get<object[] | undefined>(getUserApi(schedulePaths.GET_MIRELO_SCHEDULE, {}, { weekday, noAlarm })),
  postAddSchedule: (body: object) => post(getUserApi(schedulePaths.POST_SCHEDULEALARM_ADD), body),
  // The weekday is required here, unlike in `postDeleteSchedule`, and goes into the query while
  // the changed schedule is the body.
  postEditSchedule: (uid: Id, body: object, query: { weekday: number }) =>
    post(getUserApi(schedulePaths.POST_SCHEDULEALARM_EDIT, { uid }, query), body),
  /** With a weekday only that day is taken out. */
  postDeleteSchedule: (uid: Id, query: { weekday?: number }) =>
    post(getUserApi(schedulePaths.POST_SCHEDULE_DELETE, { uid }, query)),
  // The type allows for a reply without data, so callers need an answer for undefined as well as
  // for an empty list.
  getScheduleTypes: () => get<ScheduleTypeEntry[] | undefined>(getUserApi(schedulePaths.GET_SCHEDULE_TYPE_LIST)),
  getSettingPortal: () =>
    get<{ name?: string; jump?: JumpRecord } | undefined>(getUserApi(schedulePaths.GET_SETTINGS_PORTAL)),

  getScheduleAlarmList: SettingApi.getScheduleAlarmList,
  postScheduleAddAlarm: SettingApi.postScheduleAddAlarm,
  postScheduleEditAlarm: SettingApi.postScheduleEditAlarm,
  postScheduleDeleteAlarm: SettingApi.postScheduleDeleteAlarm,

  getAlbumListType: AlbumApi.getAlbumListBy,
  getRepeatClassifyList: () => get<object[] | undefined>(getUserApi(schedulePaths.GET_SCHEDULE_REPEAT_CLASSIFY_LIST)),
  getRepeatAlbumList: (catId: Id, query: QueryParams) =>
    get<Albums | undefined>(getUserApi(schedulePaths.GET_SCHEDULE_REPEAT_ALBUM_LIST, { catId }, query)),
  getOnSearchAlbum: (query: QueryParams) =>
    get<Albums | undefined>(getUserApi(schedulePaths.GET_SEARCH_REPEAT_ALBUM, {}, query)),
  // `type` stands after the spread and so wins over one in the query: `{ type: 'X', limit: 20 }`
  // is sent with `COLLECTION` and 20.
  getCollectionList: (query: QueryParams) =>
    get<{ datas?: object[]; count?: number } | undefined>(
      getUserApi(schedulePaths.GET_COLLECTION_LIST, {}, { ...query, type: 'COLLECTION' }),
    ),
  // Offset and limit are both plain numbers, so the compiler won't notice when they are swapped.
  // For a second page of 20 albums pass 20 and 20, for a third 40 and 20.
  getAlbumAmongCollection: (uid: Id, offset: number, limit: number) =>
    get<Albums | undefined>(getUserApi(schedulePaths.GET_COLLECTION_ALBUM_LIST, { uid }, { offset, limit })),

  getParentGuardConfig: ruleCalls.getParentGuardConfig,
  postParentGuardConfig: ruleCalls.postParentGuardConfig,
  postSettingFetch: SettingApi.postSettingFetch,
  patchSettingItems: SettingApi.patchSettingItems,

  getEdifyFinishedOPerate: (courseId: Id) =>
    get<FinishedOperations | undefined>(getUserApi(schedulePaths.GET_EDIFY_FINISHED_OPERATE_PROFILE, { courseId })),
  // Sent as a POST without a body, although the name of its path begins with GET; the course is
  // named in the path values alone.
  postEdifyAgainStart: (courseId: Id) => post(getUserApi(schedulePaths.GET_EDIFY_AGAIN_START, { courseId })),
};
