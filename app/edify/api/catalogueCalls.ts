/*
 * Asks the server for the plans, albums, categories and tracks that can be listened to. A call
 * fills an address template, passes it to a request function and states the type of the answer.
 * The addresses under edify/ and users/ go through oldGet and bring their lists under names of
 * their own, such as edifyPlans or edifies. Those under edify-app/ and resources-app/ go through
 * getIfAny or get, and their pages of rows come as datas with a count. Nothing is kept between
 * calls, so callers hold the offset of the page they are on.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { albumCalls } from '@/domain/albums/albumCalls';
import { getArticle } from '@/domain/articles/getArticle';
import { schedulePaths } from '@/domain/weekPlan/schedulePaths';
import { getApi, getCommonIds, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, oldGet } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { CardRecord } from '@/widgets/cards/CardRecord';
import type { AlbumEntry, CourseEntry } from '../records/CourseEntry';
import type { EdifyCoursePlanModel } from '../records/EdifyCoursePlanModel';
import type { EdifyAlbumDetailModel } from '../records/EdifyDetailModels';
import type { EdifyTrackModel } from '../records/EdifyTrackModel';
import type { OfficialCourse } from '../records/OfficialCourse';
import type { PortalEntry } from '../records/PortalEntry';
import { ofDevice } from './addresses';
import { edifyPaths } from './paths';

export interface EdifyCategory {
  uid?: Id;
  name?: string;
}

/** As the server sends them: in one list, each with the number of the one above. */
export interface AlbumCategory {
  /**
   * Other rows refer to this number in their groupId, so a tree has to be built from the flat list
   * by matching the two.
   */
  uid: Id;
  name?: string;
  groupId?: Id;
  /** There is nothing in it yet. */
  disable?: boolean;
  selected?: boolean;
  color?: string;
}

/**
 * Holds the number of tracks, not the tracks themselves; these are read in pages with
 * getEdifyAlbumResourceList.
 */
export interface AlbumWithTracks {
  uid?: Id;
  name?: string;
  coverUrl?: string;
  announcerId?: Id;
  announcerName?: string;
  trackCnt?: number;
  playCnt?: number;
  introduce?: string;
}

/**
 * The whole answer may be undefined, and so may the rows in it, so callers have to allow for both
 * before they read a length.
 */
type Datas<Row extends object = object> = { datas?: Row[]; count?: number } | undefined;

/** What parents can choose from. */
export const catalogueCalls = {
  // The address names the user and the device, so it is made by ofDevice, which puts 0 where there
  // is no device.
  getEdifyHomeInfo: (query: { offset: number; limit: number }) =>
    oldGet<{ cards?: CardRecord[] }>(ofDevice(edifyPaths.GET_EDIFY_HOMEINFO, {}, query)),
  getScheduleEdifyPortal: () => getIfAny<PortalEntry[]>(getUserApi(edifyPaths.GET_EDIFY_PORTAL)),

  // This and getEdifyPlanCategoriesNew read the same kind of row from different servers'
  // addresses: here under categories, there under datas. A caller can't swap one for the other
  // without changing how it reads the answer.
  getEdifyPlanCategories: (query: QueryParams = {}) =>
    oldGet<{ categories?: EdifyCategory[] }>(getUserApi(edifyPaths.GET_EDIFY_PLAN_CATEGORIES, {}, query)),
  getEdifyAlbumCategories: (query: QueryParams) =>
    oldGet<{ categories?: EdifyCategory[] }>(getUserApi(edifyPaths.GET_EDIFY_ALBUM_CATEGORIES, {}, query)),
  getEdifyPlanList: (query: QueryParams) =>
    oldGet<{ edifyPlans?: CourseEntry[] }>(getUserApi(edifyPaths.GET_EDIFY_PLAN_LIST, {}, query)),
  getEdifyAlbumList: (query: QueryParams) =>
    oldGet<{ edifies?: AlbumEntry[] }>(getUserApi(edifyPaths.GET_EDIFY_ALBUM_LIST, {}, query)),
  getEdifyPlanDetail: (edifyPlanId: Id) =>
    oldGet<Sent<OfficialCourse>>(getUserApi(edifyPaths.GET_EDIFY_PLANDETAIL, { edifyPlanId })),

  getEdifyPlanCategoriesNew: (query: QueryParams = {}) =>
    getIfAny<Datas<EdifyCategory>>(getUserApi(edifyPaths.GET_EDIFY_PLAN_CATEGORIES_NEW, {}, query)),
  getEdifyPlanPage: (query: QueryParams) =>
    getIfAny<Datas<CourseEntry>>(getUserApi(edifyPaths.GET_EDIFY_PLAN_PAGE, {}, query)),
  getEdifyPlanDetailNew: (uid: Id) => get<Sent<OfficialCourse>>(getUserApi(edifyPaths.GET_EDIFY_PLAN_DETAIL, { uid })),
  getEdifyAlbumCategoriesNew: async (type: string) => {
    const { userId = 0, deviceId = 0, babyId = 0 } = await getCommonIds();
    // These four values are parts of the path, not of the query. An empty type therefore becomes
    // "all", and a missing number becomes 0, so that no place in the template stays empty.
    const values = { type: type || 'all', userId, deviceId, babyId };
    return getIfAny<Datas<AlbumCategory>>(getApi(edifyPaths.GET_EDIFY_ALBUM_CATEGORIES_NEW, values));
  },
  getEdifyAlbumPage: (query: QueryParams) =>
    getIfAny<Datas<AlbumEntry>>(getUserApi(edifyPaths.GET_EDIFY_ALBUM_PAGE, {}, query)),
  /** An album with the settings that suit it as a course; for one that is gone, the message says why. */
  getEdifyAlbumDetailNew: (uid: Id) =>
    getIfAny<Sent<EdifyAlbumDetailModel & EdifyCoursePlanModel>>(
      getUserApi(edifyPaths.GET_EDIFY_ALBUM_DETAIL_NEW, { uid }),
    ),
  getPublicHtml: getArticle,

  // ---- The family's own albums ----
  getEdifyMyList: (query: QueryParams) =>
    oldGet(ofDevice(edifyPaths.GET_EDIFY_MYLIST, {}, { ...query, vendor: 'virtual' })),
  // The vendor stands after the spread query, so a caller can't replace it. The user and device
  // are not in this path, unlike in that of getEdifyMyList.
  getEdifyMyListNew: (query: QueryParams) =>
    getIfAny<Datas<Album & AlbumEntry>>(
      getUserApi(edifyPaths.GET_EDIFY_MYLIST_NEW, {}, { ...query, vendor: 'virtual' }),
    ),
  getAlbumListType: albumCalls.getAlbumListBy,
  // The type comes last for the same reason: the argument wins over a type in the query.
  getCollectionList: (type: string, query: QueryParams) =>
    getIfAny<Datas>(getUserApi(schedulePaths.GET_COLLECTION_LIST, {}, { ...query, type })),

  // ---- Albums and their tracks ----
  getAlbumTracks: (albumId: Id, query: QueryParams) =>
    oldGet(getUserApi(edifyPaths.GROUP_ALBUM_TRACKS, { albumId }, query)),
  getNewAlbumTracks: (albumId: Id, query: QueryParams) =>
    getIfAny<Datas<Sent<EdifyTrackModel>>>(getUserApi(edifyPaths.GROUP_ALBUM_TRACKS_NEW, { albumId }, query)),
  getEdifyAppAlbumDetail: (uid: Id) => get<AlbumWithTracks>(getUserApi(edifyPaths.GET_EDIFY_APP_ALBUM_DETAIL, { uid })),
  getEdifyAlbumResourceList: (uid: Id, query: { offset: number; limit: number }) =>
    getIfAny<Datas<Sent<EdifyTrackModel>>>(
      getUserApi(edifyPaths.GET_EDIFY_ALBUM_RESOURCE_LIST, { uid }, { ...query, order: '' }),
    ),
  // All numbers travel in one string. The rows carry their own uid, by which a cover can be
  // matched to its album without relying on the order.
  getAlbumsCoverUrl: (query: { ids: string }) =>
    getIfAny<{ uid?: Id; coverUrl?: string }[]>(getUserApi(edifyPaths.GET_ALBUMS_COVER, {}, query)),
};
