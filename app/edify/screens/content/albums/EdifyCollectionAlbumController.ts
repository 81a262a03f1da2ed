import type { Album } from '@/common/records/AlbumEntity';
import { AlbumListController } from '@/content/albumList/AlbumListController';
import { DJumpManager } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { EdifyApi } from '../../../api/EdifyApi';

/** The albums that the family has collected, to take tracks from. */
export class EdifyCollectionAlbumController extends AlbumListController<{ sessionId?: number | string }> {
  protected override readonly title = '收藏的专辑';

  protected override async loadAlbums(request: PageRequest): Promise<Page<Album>> {
    const { data } = await EdifyApi.getEdifyMyListNew({ ...request });
    return { rows: data?.datas ?? [], total: data?.count };
  }

  /** Only told to the usage tracker. */
  @TrackDecorators.selectTrack(['uid', 'babyId', 'name', 'coverUrl', 'announcerName'])
  onPressEdifyItem(_album: Album): void {}

  protected override choose(album: Album): void {
    const { uid: albumId } = album;
    const { sessionId = 0 } = this.getParams();
    this.onPressEdifyItem(album);
    void DJumpManager.doJump({ code: 'EdifyCollectionAlbumDetail', params: { albumId, sessionId } }, this);
  }
}
