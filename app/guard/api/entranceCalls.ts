import { AlbumApi } from '@/domain/albums/AlbumApi';
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { MEDIA_LISTING } from '@/domain/netDisk/platformCalls';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { getUserApi } from '@/framework/http/addresses';
import { get, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { PageRequest } from '@/widgets/lists/PagedList';

/** Albums' uids, or folders of the net disk, in the order in which the device shows them. */
interface Contents {
  contents: string[];
}

/** A folder of the net disk, as a whole or a part of it. */
export type NetDiskQuery = { access_token: string; parent_path: string; start?: number; limit?: number };

const write =
  <Path extends 'POST_ENTRANCE_JOIN' | 'POST_ENTRANCE_DELETE' | 'POST_ENTRANCE_PATCH'>(path: Path) =>
  (resourceCode: string, body: Contents) =>
    post<string[] | undefined>(getUserApi(guardPaths[path], { resourceCode }), body);

/** The device's entrances whose contents the parents choose. */
export const entranceCalls = {
  getResourceEntrance: () => get<object[] | undefined>(getUserApi(guardPaths.GET_RESOURCE_ENTRANCE)),
  getEntranceContentList: (resourceCode: string) =>
    get<Id[] | undefined>(getUserApi(guardPaths.GET_ENTRANCE_CONTENT_LIST, { resourceCode })),
  postEntranceJoin: write('POST_ENTRANCE_JOIN'),
  postEntranceDelete: write('POST_ENTRANCE_DELETE'),
  postEntrancePatch: write('POST_ENTRANCE_PATCH'),

  getAlbumLisByUids: (query: { uids: Id[] }) =>
    get<object[] | undefined>(getUserApi(guardPaths.GET_ALBUMS_BY_UIDS, {}, query)),
  getAlbumListType: AlbumApi.getAlbumListBy,
  getOnSearchAlbum: (query: PageRequest & { key: string }) =>
    get<{ datas?: object[] } | undefined>(getUserApi(guardPaths.GET_ENTRANCE_ALBUM_SEARCH, {}, { ...query })),

  getBaiduToken: BaiduApi.getBaiduToken,
  getBaiduMultimedia: (query: NetDiskQuery) => BaiduApi.getBaiduMultimedia({ ...MEDIA_LISTING, ...query }),
};
