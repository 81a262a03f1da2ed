/*
 * Asks the server about firmware, warranty and stored albums, and writes the upgrade setting. Each
 * call builds its address from `guardPaths` and hands back the promise of the request, keeping
 * nothing between calls.
 */
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';

/**
 * Both fields are optional, so a caller has to cope with a page that lacks its list or its count.
 */
interface Paged {
  datas?: object[];
  count?: number;
}

/** What keeps the device in order: its firmware, its warranty and the official albums that it has stored. */
export const upkeepCalls = {
  /** Nothing when there is no newer firmware. */
  getVesionCheck: () => getIfAny<object>(getUserApi(guardPaths.GET_VERSION_CHECK)),
  getUpgradeSetting: () => get<object>(getUserApi(guardPaths.GET_UPGRADE_SETTING)),
  // Either field can be sent without the other.
  postUpgradeSetting: (body: { type?: string; autoUpdate?: boolean }) =>
    post(getUserApi(guardPaths.POST_UPGRADE_SETTING), body),

  // Being `async`, it turns even a fault in building the address into a rejected promise.
  getSafeGuard: async () => get<object>(getUserApi(guardPaths.GET_DEVICE_SAFE_GUARD)),

  getCachePageCollections: () => getIfAny<object[]>(getUserApi(guardPaths.GET_CACHE_COLLECTION, { client: 'app' })),
  postNotExistInDefaultCollectionsAlbumIds: (body: { albumIds: Id[] }) =>
    postQuestion<object[]>(getUserApi(guardPaths.POST_NOTEXIT_COLLECTIONALBUMIDS, { client: 'app' }), body),
  getAlbumAmongCollection: (uid: Id, offset: number, limit: number) =>
    getIfAny<Paged>(getUserApi(guardPaths.GET_COLLECTION_ALBUM_LIST, { uid }, { offset, limit })),
  getNewAlbumTracks: (albumId: Id, query: { limit: number }) =>
    getIfAny<Paged>(getUserApi(guardPaths.GROUP_ALBUM_TRACKS_NEW, { albumId }, query)),
};
