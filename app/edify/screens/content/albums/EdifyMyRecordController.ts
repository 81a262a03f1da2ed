/*
 * Lists the recorded albums, fifty to a request, and opens the chosen one for the purpose that
 * this screen was opened with.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumListController } from '@/domain/albums/AlbumListController';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { EdifyApi } from '../../../api/EdifyApi';
import { CollectionAction } from '../collections/CollectionType';

/** What the family has recorded, to choose a ring from. */
export class EdifyMyRecordController extends AlbumListController<{ action?: string }> {
  protected override readonly title = '我的录音';
  protected override readonly limit = 50;

  protected override async loadAlbums(request: PageRequest): Promise<Page<Album>> {
    const { data } = await EdifyApi.getAlbumListType({ type: 'RECORDING_STORY', ...request });
    // Everything in the answer besides the rows is passed on as it came, to tell the list where it
    // stands.
    const { datas: rows = [], ...place } = data ?? {};
    return { rows, ...place };
  }

  protected override choose({ uid: albumId }: Album): void {
    // Without a stated purpose the recording is for a call ring.
    const { action = CollectionAction.RING_CALL } = this.getParams();
    this.openPage('EdifyCollectionAlbumDetail', { albumId, action });
  }
}
