import { AlbumApi } from '@/domain/albums/AlbumApi';
import { appCalls as settingAppCalls } from '@/domain/deviceSettings/api/appCalls';
import { netDiskSettings } from '@/domain/deviceSettings/settings';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';
import { get, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import { formatQueryString } from '@/framework/utils/queryString';
import type { PageRequest } from '@/widgets/lists/PagedList';

/** Albums' uids, or folders of the net disk, in the order in which the device shows them. */
interface Contents {
  contents: string[];
}

/** What the net disk lists: audio and video files, and the folders. */
export interface NetDiskQuery {
  access_token: string;
  parent_path: string;
  start?: number;
  limit?: number;
}

export interface NetDiskAnswer {
  list?: object[];
  /** 1: more entries follow. */
  has_more?: number;
  /** 0 unless the net disk refuses. */
  errno?: number;
}

const LISTING = {
  method: 'categorylist',
  category: '1,2',
  thumb: 1,
  desc: 0,
  order: 'name',
  recursion: 0,
  show_dir: 1,
};

const write =
  <Path extends 'POST_ENTRANCE_JOIN' | 'POST_ENTRANCE_DELETE' | 'POST_ENTRANCE_PATCH'>(path: Path) =>
  (resourceCode: string, body: Contents) =>
    post<string[] | undefined>(getUserApi(guardPaths[path], { resourceCode }), body);

/** The device's entrances whose contents the parents choose. */
export const entranceCalls = {
  getResourceEntrance: () => get<object[] | undefined>(getUserApi(guardPaths.GET_RESOURCE_ENTRANCE)),
  getEntranceContentList: (resourceCode: string) =>
    get<(string | number)[] | undefined>(getUserApi(guardPaths.GET_ENTRANCE_CONTENT_LIST, { resourceCode })),
  postEntranceJoin: write('POST_ENTRANCE_JOIN'),
  postEntranceDelete: write('POST_ENTRANCE_DELETE'),
  postEntrancePatch: write('POST_ENTRANCE_PATCH'),

  getAlbumLisByUids: (query: { uids: Id[] }) =>
    get<object[] | undefined>(getUserApi(guardPaths.GET_ALBUMS_BY_UIDS, {}, query)),
  getAlbumListType: AlbumApi.getAlbumListBy,
  getOnSearchAlbum: (query: PageRequest & { key: string }) =>
    get<{ datas?: object[] } | undefined>(getUserApi(guardPaths.GET_ENTRANCE_ALBUM_SEARCH, {}, { ...query })),

  getBaiduToken: settingAppCalls.getBaiduTokens,
  /** The net disk itself answers. */
  getBaiduMultimedia: (query: NetDiskQuery): Promise<NetDiskAnswer> =>
    HttpWrap.promiseOutGet<NetDiskAnswer>(
      formatQueryString(netDiskSettings.baiduMultimediaAddress, { ...LISTING, ...query }),
      netDiskSettings.baiduUserAgent,
    ),
};
