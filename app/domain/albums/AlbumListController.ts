/*
 * Opens a page of albums and keeps its list filled. A PagedList fetches through loadAlbums and
 * hands what it has to the view's reloadData, while the view's events come back as further loads
 * or as a call of choose. Subclasses supply the title, the source and what a choice does.
 */
import { BaseController } from '@/framework';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import type { Album } from './AlbumEntity';
import { AlbumListView } from './AlbumListView';

/** The pages that offer albums for a schedule differ in where these come from and what choosing one does. */
export abstract class AlbumListController<Params extends object = object> extends BaseController<Params> {
  protected abstract readonly title: string;
  protected readonly limit: number = 30;
  protected readonly countTitle?: string;

  protected abstract loadAlbums(request: PageRequest): Promise<Page<Album>>;

  protected abstract choose(album: Album, index: number): void;

  override async controllerMount(_params: Params): Promise<void> {
    const page = await this.initPageView(AlbumListView, { title: this.title, countTitle: this.countTitle });
    const albums = new PagedList<Album>(this, {
      load: (request) => this.loadAlbums(request),
      show: (paged) => page.reloadData(paged),
      limit: this.limit,
    });
    page
      .on('onLoadMore', albums.loadMore)
      .on('onReloadPress', albums.reload)
      .on('onPressItem', (album, index) => this.choose(album, index));
    // The first load comes last, when the view that show writes to exists and its handlers are
    // attached.
    albums.reload();
  }
}
