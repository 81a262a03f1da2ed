/*
 * Puts together the calls for choosing what an entrance holds: the shared entrance calls, album
 * lookups and the net disk. Some are borrowed as they are from other domains, the others build an
 * address and ask for it here.
 */
import { albumCalls } from '@/domain/albums/albumCalls';
import { createEntranceCalls } from '@/domain/entrances/entranceCalls';
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { MEDIA_LISTING } from '@/domain/netDisk/platformCalls';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { getUserApi } from '@/framework/http/addresses';
import { getIfAny } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { PageRequest } from '@/widgets/lists/PagedList';

/** A folder of the net disk, as a whole or a part of it. */
type NetDiskQuery = { access_token: string; parent_path: string; start?: number; limit?: number };

/** The device's entrances whose contents the parents choose. */
export const entranceCalls = {
  // Stands before the spread, so a shared call of the same name would replace it.
  getResourceEntrance: () => getIfAny<object[]>(getUserApi(guardPaths.GET_RESOURCE_ENTRANCE)),
  ...createEntranceCalls(),

  // The ids travel as one comma-separated value: [3, 5] becomes `3,5`.
  getAlbumLisByUids: (query: { uids: Id[] }) =>
    getIfAny<object[]>(getUserApi(guardPaths.GET_ALBUMS_BY_UIDS, {}, { uids: query.uids.join(',') })),
  getAlbumListType: albumCalls.getAlbumListBy,
  getOnSearchAlbum: (query: PageRequest & { key: string }) =>
    getIfAny<{ datas?: object[] }>(getUserApi(guardPaths.GET_ENTRANCE_ALBUM_SEARCH, {}, query)),

  getBaiduToken: BaiduApi.getBaiduToken,
  // `query` is spread last, so its fields win over the defaults of MEDIA_LISTING.
  getBaiduMultimedia: (query: NetDiskQuery) => BaiduApi.getBaiduMultimedia({ ...MEDIA_LISTING, ...query }),
};
