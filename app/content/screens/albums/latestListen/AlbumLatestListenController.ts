/*
 * Loads the recently heard albums once the page is made and shows them through LoadedValue. A
 * pressed album is opened from here, and the reload press runs the same load again.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { openAlbum } from '@/domain/albums/openAlbum';
import { BaseController, LoadedValue } from '@/framework';
import { AlbumApi } from '../../../api/AlbumApi';
import { AlbumLatestListenView } from './AlbumLatestListenView';

/** What the family has listened to lately. */
export class AlbumLatestListenController extends BaseController<{ title?: string }, AlbumLatestListenView> {
  private readonly albums = new LoadedValue<Album[]>(this, {
    // An answer without data counts as an empty list, so the view gets an array.
    load: async () => (await AlbumApi.getLastestListenAlbums()).data ?? [],
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount({ title = '' }: { title?: string }): Promise<void> {
    const page = await this.initPageView(AlbumLatestListenView, { title });
    page.on('onPressItem', (album) => void openAlbum(this, album)).on('onReloadPress', this.albums.reload);
    // Loading starts last, when the page exists and its handlers are in place.
    this.albums.load();
  }
}
