import { getUserApi } from '@/framework/http/addresses';
import { getIfAny } from '@/framework/http/requests';
import type { PageRequest } from '@/widgets/lists/PagedList';
import type { Album } from './AlbumEntity';

export const albumPaths = {
  GET_ALBUMS_LIST_BY_TYPE: 'resources-app/albums/by-type',
} as const;

export const albumCalls = {
  /** The user's own albums: "favorites" or "CLOUD_ALBUM". */
  getAlbumListBy: (query: PageRequest & { type: string }) =>
    getIfAny<{ datas?: Album[]; isOver?: boolean; nextOffset?: number }>(
      getUserApi(albumPaths.GET_ALBUMS_LIST_BY_TYPE, {}, query),
    ),
};
