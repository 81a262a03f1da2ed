import { getUserApi } from '@/framework/http/addresses';
import { getIfAny } from '@/framework/http/requests';
import type { Album } from './AlbumEntity';

// A type, since only those pass as query parameters.
export type Paging = { offset: number; limit: number };

export const albumPaths = {
  GET_ALBUMS_LIST_BY_TYPE: 'resources-app/albums/by-type',
} as const;

export const albumCalls = {
  /** The user's own albums: "favorites" or "CLOUD_ALBUM". */
  getAlbumListBy: (query: Paging & { type: string }) =>
    getIfAny<{ datas?: Album[]; isOver?: boolean; nextOffset?: number }>(
      getUserApi(albumPaths.GET_ALBUMS_LIST_BY_TYPE, {}, query),
    ),
};
