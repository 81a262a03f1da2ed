/*
 * Offers albums to choose from and sends the chosen ones to be added to a tag or taken out of it.
 * The parameter isDelete decides both where the rows come from in load and which call is made in
 * change. After a successful change the opener is told to refresh and the page closes.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { BaseController, type RefreshesOpener } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { AlbumApi } from '../../../api/AlbumApi';
import { FAVOURITES } from '../../../records/AlbumTag';
import { AlbumTagListEditView } from './AlbumTagListEditView';

interface PickerParams extends RefreshesOpener {
  type?: string;
  tagId?: Id;
  /** The albums leave the tag. Else the family's own albums are offered. */
  isDelete?: boolean;
}

/** Chooses albums that get a label, or lose it. */
export class AlbumTagListEditController extends BaseController<PickerParams, AlbumTagListEditView> {
  override readonly whenSwitched = 'close';

  private readonly albums = new PagedList<Album>(this, {
    load: (request) => this.load(request),
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  override async controllerMount({ isDelete = false }: PickerParams): Promise<void> {
    const page = await this.initPageView(AlbumTagListEditView, { isDelete });
    page
      .on('onPressBack', () => this.dissmissViewController())
      .on('onPressAdd', (albumIds) => void this.change(albumIds))
      .on('onLoadMore', this.albums.loadMore)
      .on('onReloadPress', this.albums.reload);
    this.albums.reload();
  }

  private async load(request: PageRequest): Promise<Page<Album>> {
    const { type, tagId = '', isDelete } = this.getParams();
    // Albums of a tag come in one piece, so the request's paging is not used and isOver tells the
    // list that no page follows.
    if (isDelete) {
      const rows = (await AlbumApi.getTagAlbums(tagId)).data ?? [];
      return { rows, isOver: true };
    }
    // A type other than FAVOURITES, or none, leads to the cloud albums.
    const source = type === FAVOURITES ? 'favorites' : 'CLOUD_ALBUM';
    const { datas = [], isOver, nextOffset } = (await AlbumApi.getAlbumListBy({ type: source, ...request })).data ?? {};
    return { rows: datas, isOver, nextOffset };
  }

  private async change(albumIds: Id[]): Promise<void> {
    const { tagId = '', isDelete } = this.getParams();
    // The method is taken off AlbumApi and called on its own, so neither of the two may rely on
    // this.
    const call = isDelete ? AlbumApi.deleAlbumsFromTag : AlbumApi.postAddAlbumsToTag;
    // Without a result the page stays open with its ticks, and the user can press again.
    if (!(await callOnce(this, () => call(tagId, { albumIds })))) return;
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }
}
