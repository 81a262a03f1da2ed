/*
 * Lists the collected albums page by page and opens the chosen one. The tap is reported to the
 * usage tracker first, then the detail page opens with the session that this screen was given, or
 * 0.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumListController } from '@/domain/albums/AlbumListController';
import type { TrackAttributes } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { EdifyApi } from '../../../api/EdifyApi';

/** The albums that the family has collected, to take tracks from. */
export class EdifyCollectionAlbumController extends AlbumListController<{ sessionId?: Id }> {
  protected override readonly title = '收藏的专辑';

  protected override async loadAlbums(request: PageRequest): Promise<Page<Album>> {
    const { data } = await EdifyApi.getEdifyMyListNew(request);
    // An answer without data becomes an empty page, with the total left undefined.
    return { rows: data?.datas ?? [], total: data?.count };
  }

  /** Only told to the usage tracker. */
  @TrackDecorators.normalTrack(0)
  onPressEdifyItem(_album: TrackAttributes): void {}

  protected override choose(album: Album & { babyId?: number; announcerName?: string }, index: number): void {
    // Missing child and announcer are reported as 0 and empty text, so the tracked attributes keep
    // the same shape for each album.
    const { uid: albumId, babyId = 0, name, coverUrl, announcerName = '' } = album;
    const { sessionId = 0 } = this.getParams();
    this.onPressEdifyItem({ uid: albumId, babyId, name, coverUrl: coverUrl ?? '', announcerName, index });
    this.openPage('EdifyCollectionAlbumDetail', { albumId, sessionId });
  }
}
