/*
 * Supplies the shared album list with the albums of the collection whose uid came in the
 * parameters, page by page. A chosen album opens in the host's detail page.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumListController } from '@/domain/albums/AlbumListController';
import { DJumpManager } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { ScheduleApi } from '../../../api/ScheduleApi';

/** The albums of one collection; the host's page adds one to the plan. */
export class ScheduleAlbumListController extends AlbumListController<{ uid: Id }> {
  override readonly whenSwitched = 'close';

  protected override readonly title = '专辑列表';
  protected override readonly countTitle = '音频数量：';

  protected override async loadAlbums({ offset, limit }: PageRequest): Promise<Page<Album>> {
    const { data } = await ScheduleApi.getAlbumAmongCollection(this.getParams().uid, offset, limit);
    // An answer without data gives an empty page with an undefined total.
    return { rows: data?.datas ?? [], total: data?.count };
  }

  protected override choose({ uid }: Album): void {
    // The flag tells the host's page that the album is wanted for a schedule.
    this.openPage(DJumpManager.NATIVE_ALBUM_DETAIL_CODE, { uid, isAddSchedule: true });
  }
}
