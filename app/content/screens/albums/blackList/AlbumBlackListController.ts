/*
 * Pages through the black list 50 albums at a time and lets the parent take albums off it.
 * PagedList holds the rows and hands each change to the view, whose events lead back to loading
 * more, reloading or removing.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { BaseController, DApplication } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { PagedList } from '@/widgets/lists/PagedList';
import { AlbumApi } from '../../../api/AlbumApi';
import { AlbumBlackListView } from './AlbumBlackListView';

/** The albums that the family's devices don't play. */
export class AlbumBlackListController extends BaseController<object, AlbumBlackListView> {
  private readonly albums = new PagedList<Album>(this, {
    load: async (request) => {
      const { datas = [], total } = (await AlbumApi.getBlackListAlbums(request)).data ?? {};
      return { rows: datas, total };
    },
    show: (paged) => this.viewPage?.reloadData(paged),
    limit: 50,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AlbumBlackListView);
    page
      .on('onPressRemove', (album) => void this.remove(album))
      .on('onLoadMore', this.albums.loadMore)
      .on('onReloadPress', this.albums.reload);
    this.albums.reload();
  }

  private async remove({ uid }: Album): Promise<void> {
    const call = () => callOnce(this, () => AlbumApi.postRemoveAlbumFromBlackList(uid ?? 0), { waitText: '移除中...' });
    // The filter takes the album out of the rows already loaded, so the list need not be read
    // again. Without an answer no success is reported.
    const answer = await this.albums.write(call, (albums) => albums.filter((album) => album.uid !== uid));
    if (answer) DApplication.showToast('移除成功');
  }
}
