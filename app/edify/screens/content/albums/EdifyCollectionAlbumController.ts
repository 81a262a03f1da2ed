import type { Album } from '@/common/records/AlbumEntity';
import { AlbumListController } from '@/content/albumList/AlbumListController';
import { DJumpManager } from '@/framework';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { EdifyApi } from '../../../api/EdifyApi';

/** The albums that the family has collected, to take tracks from. */
export class EdifyCollectionAlbumController extends AlbumListController<{ sessionId?: number | string }> {
  protected override readonly title = '收藏的专辑';

  protected override async loadAlbums(request: PageRequest): Promise<Page<Album>> {
    const { data } = await EdifyApi.getEdifyMyListNew({ ...request });
    return { rows: (data?.datas ?? []) as Album[], total: data?.count };
  }

  protected override choose({ uid: albumId }: Album): void {
    const { sessionId = 0 } = this.getParams();
    void DJumpManager.doJump({ code: 'EdifyCollectionAlbumDetail', params: { albumId, sessionId } }, this);
  }
}
