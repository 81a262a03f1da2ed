import { getUserApi } from '@/framework/http/addresses';
import { getIfAny } from '@/framework/http/requests';
import type { PageRequest } from '@/widgets/lists/PagedList';
import type { Album } from './AlbumEntity';

export const albumPaths = {
  GET_ALBUMS_LIST_BY_TYPE: 'resources-app/albums/by-type',
} as const;

export const albumCalls = {
  /** The user's own albums: "favorites" or "CLOUD_ALBUM". Who has none may be told that more follow. */
  getAlbumListBy: async (query: PageRequest & { type: string }) => {
    const { data, ...answer } = await getIfAny<{ datas?: Album[]; isOver?: boolean; nextOffset?: number }>(
      getUserApi(albumPaths.GET_ALBUMS_LIST_BY_TYPE, {}, query),
    );
    return { ...answer, data: data && { ...data, isOver: data.isOver || !data.datas?.length } };
  },
};
