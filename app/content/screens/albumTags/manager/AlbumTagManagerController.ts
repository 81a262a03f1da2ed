/*
 * Shows the tags of one type and lets the user add one or go on to the pages that edit them or
 * list their albums. Those pages get handleRefresh as refreshCallback, so a change made there
 * comes back here the same way as a tag added here: the list is refreshed and the host is told.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { askForText } from '@/widgets/dialogs/askForText';
import { callOnce } from '@/widgets/flows/callOnce';
import { AlbumApi } from '../../../api/AlbumApi';
import { AlbumTag, FAVOURITES } from '../../../records/AlbumTag';
import { AlbumTagManagerView } from './AlbumTagManagerView';

/** The labels that the family has made for its albums. */
export class AlbumTagManagerController extends BaseController<{ type?: string }, AlbumTagManagerView> {
  private readonly tags = new LoadedValue<AlbumTag[]>(this, {
    load: () => this.readTags(),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  /**
   * Loading, adding and the opened pages share this fallback, so that they keep to one kind of
   * tag.
   */
  private get type(): string {
    return this.getParams().type ?? FAVOURITES;
  }

  override async controllerMount(): Promise<void> {
    const { handleRefresh: refreshCallback } = this;
    const page = await this.initPageView(AlbumTagManagerView);
    page
      .on('onPressEdit', () => this.openPage('AlbumTagEdit', { type: this.type, refreshCallback }))
      .on('onPressItem', ({ uid, name }) =>
        this.openPage('AlbumTagList', { uid, name, type: this.type, refreshCallback }),
      )
      .on('onReloadPress', this.tags.reload);
    this.tags.load();
  }

  /**
   * Serves both the list and the search for a tag by name in add.
   */
  private async readTags(): Promise<AlbumTag[]> {
    return AlbumTag.entitysWithArray((await AlbumApi.getAlbumTags(this.type)).data);
  }

  /** The host's pages show the tags, too. */
  private readonly handleRefresh = (): void => {
    this.tags.refresh();
    VLKNativePlugin.notifyToNative('NOTIFY_ALBUM_TAG_CHANGED', {});
  };

  override navRightButtonPress(): void {
    void this.add();
  }

  private async add(): Promise<void> {
    // Undefined means that no name was given, and nothing happens. A name of mere spaces, such as
    // '  ', is trimmed to '' and gets the toast.
    const name = (await askForText(this, { title: '标签', placeholder: '输入标签' }))?.trim();
    if (name === undefined) return;
    if (!name) {
      DApplication.showToast('请输入标签');
      return;
    }
    const add = () => AlbumApi.postAddAlbumTag({ name, type: this.type });
    // Reads the tags anew instead of using the loaded ones, which can't hold a tag that was added
    // a moment ago.
    const find = async () => (await this.readTags()).find((tag) => tag.name === name);
    if (await callOnce<object>(this, add, { find })) this.handleRefresh();
  }
}
