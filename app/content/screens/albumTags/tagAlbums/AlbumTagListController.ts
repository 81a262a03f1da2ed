/*
 * Shows the albums of the label whose uid came with the page parameters, passing every load state
 * on to the view. The edit press in the view and the right navigation button both lead to the same
 * AlbumTagListEdit page. When that page calls back, the list here is refreshed and refreshCallback
 * is emitted in turn.
 */
import type { Album } from '@/domain/albums/AlbumEntity';
import { BaseController, LoadedValue, type RefreshesOpener } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { AlbumApi } from '../../../api/AlbumApi';
import { AlbumTagListView } from './AlbumTagListView';

interface TagParams extends RefreshesOpener {
  uid?: Id;
  name?: string;
  type?: string;
}

/** The albums with one label. */
export class AlbumTagListController extends BaseController<TagParams, AlbumTagListView> {
  override readonly whenSwitched = 'close';

  private readonly albums = new LoadedValue<Album[]>(this, {
    load: async () => (await AlbumApi.getTagAlbums(this.getParams().uid ?? '')).data ?? [],
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount({ name = '' }: TagParams): Promise<void> {
    const page = await this.initPageView(AlbumTagListView, { name });
    page.on('onPressEdit', () => this.openPicker(true)).on('onReloadPress', this.albums.reload);
    this.albums.load();
  }

  override navRightButtonPress(): void {
    this.openPicker(false);
  }

  /**
   * True comes from the edit press beside the list title, false from the navigation button.
   */
  private openPicker(isDelete: boolean): void {
    const { uid: tagId, type } = this.getParams();
    const refreshCallback = (): void => {
      this.albums.refresh();
      this.emitCallbackListener('refreshCallback', {});
    };
    this.openPage('AlbumTagListEdit', { type, tagId, isDelete, refreshCallback });
  }
}
