/*
 * Feeds the shared album list with the user's favourites, up to 50 a page, and hands the chosen
 * album back to the opener.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumListController } from '@/domain/albums/AlbumListController';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { ScheduleApi } from '../../../api/ScheduleApi';

/** The albums that the user has marked; the page that asks gets the chosen one. */
export class ScheduleMyCollectionAlbumController extends AlbumListController<{
  refreshCallback?: (album: Album) => void;
}> {
  protected override readonly title = '我收藏的';
  protected override readonly limit = 50;

  protected override async loadAlbums(request: PageRequest): Promise<Page<Album>> {
    // `datas` is renamed to `rows`; the other fields of the answer pass through unchanged.
    const { datas = [], ...place } = (await ScheduleApi.getAlbumListType({ ...request, type: 'favorites' })).data ?? {};
    return { rows: datas, ...place };
  }

  protected override choose(album: Album): void {
    // The page closes first, then the opener's callback receives the album.
    this.dissmissViewController();
    this.emitCallbackListener('refreshCallback', album);
  }
}
