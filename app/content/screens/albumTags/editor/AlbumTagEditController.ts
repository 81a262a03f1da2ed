/*
 * Loads the tags of one type into the view and carries out what the view asks for. A rename
 * changes the loaded list in place of a new load, while a deletion closes the page. Both tell the
 * opener through refreshCallback, since its own list is out of date by then.
 */
import { BaseController, DApplication, LoadedValue, type RefreshesOpener, Utils } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { askForText } from '@/widgets/dialogs/askForText';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { AlbumApi } from '../../../api/AlbumApi';
import { AlbumTag, FAVOURITES } from '../../../records/AlbumTag';
import { AlbumTagEditView } from './AlbumTagEditView';

/** Names and deletes the family's labels. */
export class AlbumTagEditController extends BaseController<RefreshesOpener & { type?: string }, AlbumTagEditView> {
  private readonly tags = new LoadedValue<AlbumTag[]>(this, {
    load: async () => {
      const { data } = await AlbumApi.getAlbumTags(this.getParams().type ?? FAVOURITES);
      return AlbumTag.entitysWithArray(data);
    },
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AlbumTagEditView);
    page
      .on('onBackOff', () => this.dissmissViewController())
      .on('onPressEditTagName', (tag) => void this.askForName(tag))
      .on('deleteTags', (uids) => this.delete(uids))
      .on('onReloadPress', this.tags.reload);
    // Comes after initPageView, because show passes over a missing view and the result would not
    // be drawn.
    this.tags.load();
  }

  private async askForName(tag: AlbumTag): Promise<void> {
    const name = await askForText(this, { title: '修改标签', placeholder: '设置标签名', enterTitle: '保存' });
    if (name) await this.rename(tag, Utils.removeSpace(name));
  }

  private async rename({ uid }: AlbumTag, name: string): Promise<void> {
    // A name that is empty once its spaces are removed ends here without a call. So does a call
    // without a result, which leaves the list and the opener as they were.
    if (!name || !(await callOnce(this, () => AlbumApi.postEditTagName(uid, { uid, name })))) return;
    // The renamed tag becomes a new object and the other tags stay the same ones.
    this.tags.adjust((tags) => tags.map((tag) => (tag.uid === uid ? AlbumTag.copy(tag, { name }) : tag)));
    this.emitCallbackListener('refreshCallback', {});
  }

  private delete(uids: Id[]): void {
    if (uids.length === 0) {
      DApplication.showToast('您还没选中要删除的标签哦~');
      return;
    }
    askAndCall(this, {
      message: '确定删除选中的标签吗？',
      call: () => AlbumApi.deleteAlbumTag(uids),
      mustFollow: () => this.emitCallbackListener('refreshCallback', {}),
      onDone: () => this.dissmissViewController(),
    });
  }
}
