/*
 * Supplies the shared album list with one category's albums and leaves the choice to
 * `chooseRepeatAlbum`, which decides by the flags in the parameters whether to open, return or
 * schedule the album.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { AlbumListController } from '@/domain/albums/AlbumListController';
import type { Id } from '@/framework/records/Id';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { ScheduleApi } from '../../../api/ScheduleApi';
import { chooseRepeatAlbum, type RepeatParams } from './chooseRepeatAlbum';

interface CategoryParams extends RepeatParams {
  uid?: Id;
  catId?: Id;
  title?: string;
}

/** The albums of one category that the child can listen to again and again. */
export class ScheduleRepeatAlbumListController extends AlbumListController<CategoryParams> {
  protected override readonly title = this.getParams().title ?? '专辑列表';

  protected override async loadAlbums(request: PageRequest): Promise<Page<Album>> {
    // The category's `uid` goes to the server as `tagId`, beside its `catId`; a missing one is
    // sent as 0.
    const { uid: tagId = 0, catId = 0 } = this.getParams();
    const { data } = await ScheduleApi.getRepeatAlbumList(catId, { ...request, tagId });
    return { rows: data?.datas ?? [], total: data?.count };
  }

  protected override choose(album: Album): void {
    chooseRepeatAlbum(this, album);
  }
}
