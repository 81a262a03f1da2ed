/*
 * Gathers the album requests in one stateless object. An entry typically fills a path from
 * contentPaths with ids, adds a query and hands the address to get, getIfAny or post. Two entries,
 * getPublicHtml and getAlbumListBy, are functions from the domain folder passed on as they are.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { albumCalls } from '@/domain/albums/albumCalls';
import { getArticle } from '@/domain/articles/getArticle';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PageRequest } from '@/widgets/lists/PagedList';
import { contentPaths } from './contentPaths';

/**
 * All fields are optional, so a caller has to cope with an answer that lacks the list or the
 * count.
 */
interface OffsetPage {
  offset?: number;
  count?: number;
  datas?: Album[];
}

/**
 * A name that isn't listed here is sent as 2. The fallback uses ??, so the 0 of 'all' survives;
 * with || it would become 2 as well.
 */
const SOURCE_TYPES: Record<string, number> = { all: 0, free: 1 };

/** Albums as the family finds, tags and blocks them, and the maker's radios. */
export const AlbumApi = {
  // The type is written after the paging values and so wins over a field of the same name.
  getAlbumsOfLatestNew: (sourceType: string, paging: PageRequest) =>
    getIfAny<{ albums?: object[]; albumTypes?: object[] }>(
      getUserApi(contentPaths.ALBUM_LATEST_LIST_NEW, {}, { ...paging, type: SOURCE_TYPES[sourceType] ?? 2 }),
    ),

  getCategoryTags: (query: { announcerId: Id }) =>
    getIfAny<object[]>(getUserApi(contentPaths.GET_CATEGORY_TAGS, {}, query)),
  // Here the announcer is part of the path, while getCategoryTags sends it in the query.
  getCategoryTagsAlbums: (announcerId: Id, query: QueryParams) =>
    getIfAny<OffsetPage>(getUserApi(contentPaths.GET_CATEGARY_TAGS_ALBUMS, { announcerId }, query)),

  getBlackListAlbums: (query: PageRequest) =>
    getIfAny<{ total?: number; datas?: Album[] }>(getUserApi(contentPaths.GET_BLACK_LIST_ALBUMS, {}, { query })),
  postRemoveAlbumFromBlackList: (albumId: Id) =>
    post(getUserApi(contentPaths.POST_REMOVE_BLACK_LIST_ALBUM, { albumId })),

  getAlbumCombineNew: (uid: Id) => get<object>(getUserApi(contentPaths.GET_ALBUM_COMBINE, { uid })),
  getPublicHtml: getArticle,

  getAlbumTags: (type: string) => getIfAny<object[]>(getUserApi(contentPaths.GET_ALBUM_TAGS, {}, { type })),
  postAddAlbumTag: (body: { name: string; type: string }) => post(getUserApi(contentPaths.POST_ALBUM_TAG), body),
  // The uid is needed twice: in the path and in the body.
  postEditTagName: (uid: Id, body: { uid: Id; name: string }) =>
    post(getUserApi(contentPaths.POST_ALBUM_TAG_NAME, { uid }), body),
  // Takes several tags at once and posts them as a list in the body.
  deleteAlbumTag: (uids: Id[]) => post(getUserApi(contentPaths.POST_DELETE_ALBUM_TAGS), { uids }),
  getTagAlbums: (uid: Id) => getIfAny<Album[]>(getUserApi(contentPaths.GET_TAG_ALBUMS, { uid })),
  // The uid is the tag's and goes into the path; the albums go into the body. Taking albums out
  // below works the same way.
  postAddAlbumsToTag: (uid: Id, body: { albumIds: Id[] }) =>
    post(getUserApi(contentPaths.POST_TAG_ALBUMS, { uid }), body),
  deleAlbumsFromTag: (uid: Id, body: { albumIds: Id[] }) =>
    post(getUserApi(contentPaths.POST_DELETE_TAG_ALBUMS, { uid }), body),

  getAlbumListBy: albumCalls.getAlbumListBy,

  getLastestListenAlbums: () => getIfAny<Album[]>(getUserApi(contentPaths.GET_LATEST_LISTEN_ALBUMS)),
  getRadioCategories: () => getIfAny<object[]>(getUserApi(contentPaths.GET_RADIO_CATEGORIES)),
  getRadioTracks: (uid: Id, query: PageRequest) =>
    getIfAny<OffsetPage>(getUserApi(contentPaths.GET_RADIO_TRACKS, { uid }, query)),

  // The server has these, too. No page asks for them yet.
  getAlbumsOfLatest: (sourceType: string, query: QueryParams) =>
    getIfAny(getUserApi(contentPaths.ALBUM_LATEST_LIST, { sourceType }, query)),
  // Differs from getAlbumCombineNew in its path and in the name of the path's id.
  getAlbumCombine: (albumCombineId: Id) => get(getUserApi(contentPaths.ALBUM_COMBINE_CONTENT, { albumCombineId })),
};
