/*
 * Runs the player page: it loads the detail, gives its link and sentences to the player, and
 * answers what the page emits. `kind`, chosen by the `action` param, brings the calls that differ
 * between notes; its `kept` part, where there is one, brings those for categories, renaming and
 * moving. The view is set up before loading starts, so the states of `detail` have somewhere to
 * go. Changes are sent to the server first, and the toast, the event for the lists and the update
 * of the page follow only when that worked.
 */
import { BaseController, DApplication, LoadedValue } from '@/framework';
import { mergeEntries } from '@/framework/loading/entries';
import { type Id, isSameId } from '@/framework/records/Id';
import { rowsWith } from '@/framework/records/rowsWith';
import type { Received } from '@/framework/records/Sent';
import { askForText } from '@/widgets/dialogs/askForText';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { callOnce } from '@/widgets/flows/callOnce';
import { UIKit } from '@/widgets/UIKit';
import { type NoteCategory, RecordNoteApi } from '../../api/RecordNoteApi';
import { markHard } from '../../flows/markHard';
import { readFiles } from '../../flows/readFiles';
import { SentencePlayer } from '../../flows/SentencePlayer';
import { shareNote } from '../../flows/shareNote';
import { noteKinds } from '../../noteKinds';
import { type NoteAction, RecordNoteConsts } from '../../RecordNoteConsts';
import { RecordNoteDetailEntity } from '../../records/RecordNoteDetailEntity';
import type { RecordNoteFileEntity } from '../../records/RecordNoteFileEntity';
import type { RecordNoteSentenceEntity } from '../../records/RecordNoteSentenceEntity';
import { RecordNoteCollectSheet } from './RecordNoteCollectSheet';
import { RecordNoteMoveSheet } from './RecordNoteMoveSheet';
import { RecordNotePlayerView } from './RecordNotePlayerView';

interface PlayerParams {
  action: NoteAction;
  /** Of the recording, the file, the album's track or the evaluation. */
  uid: Id;
  title: string;
  /** The album, when the file is one of its tracks. */
  parentId?: Id;
  /** Where a file to read along comes from. */
  type?: string;
}

const { Action, SourceType, Event } = RecordNoteConsts;

/** Plays a recording, a file to read along or an evaluation, and lights the sentence that is heard. */
export class RecordNotePlayerController extends BaseController<PlayerParams, RecordNotePlayerView> {
  override readonly whenSwitched = 'close';

  static override readonly textParams = ['title'];

  private readonly uid = this.getParams().uid;
  private readonly kind = noteKinds[this.getParams().action];
  private readonly player = new SentencePlayer(this);
  /**
   * A state without a value, as after a failed load, still reaches the page, but leaves the player
   * with what it has.
   */
  private readonly detail = new LoadedValue<RecordNoteDetailEntity>(this, {
    load: async () => {
      const { data } = await this.kind.getDetail(this.uid, this.getParams().type);
      return RecordNoteDetailEntity.entityWithObject(data);
    },
    show: (loaded) => {
      const { value } = loaded;
      if (value) this.player.load(value.getLink(), value.sentences);
      this.viewPage?.reloadData(loaded);
    },
  });

  /**
   * The history button needs both an `ECHO` note and `RecordNoteDirectory` as the page it was
   * opened from. An album's track gets no menu.
   */
  override async controllerMount({ action, title, type, pusher }: PlayerParams & { pusher?: string }): Promise<void> {
    const page = await this.initPageView(RecordNotePlayerView, {
      title,
      action,
      player: this.player,
      showEchoHistory: action === Action.ECHO && pusher === 'RecordNoteDirectory',
      hasMore: type !== SourceType.TRACK,
    });
    // The handlers are in place before the first load. `detail.reload` is passed on bare, so it
    // must work without its object.
    page
      .on('onPressItem', (index) => this.player.seekToSentence(index))
      .on('onPressCollect', (sentence) => void this.onPressCollect(sentence))
      .on('onPressEchoHistory', () => this.openHistory())
      .on('onPushToDevice', () => void this.onPushToDevice())
      .on('onPressCollectToCategory', () => void this.onPressCollectToCategory())
      .on('onPressShareWeChat', () => shareNote(this, this.detail.value?.shareDetail))
      .on('onReloadPress', this.detail.reload);
    this.detail.load();
  }

  /**
   * One event serves for renaming, deleting, moving and collecting, in spite of its name. It is an
   * arrow function so that it can be passed as `mustFollow` and keep `this`.
   */
  private readonly tellLists = (): void => this.emitEvent(Event.RENAME_FILE, {});

  /** The child finds a sentence hard, or no longer does. */
  private async onPressCollect(sentence: RecordNoteSentenceEntity): Promise<void> {
    // Settled before the wait, so that the call and the toast speak of the same wish.
    const isCollected = !sentence.isCollected;
    if (!(await this.detail.change((detail) => markHard(detail, sentence, isCollected)))) return;
    DApplication.showToast(isCollected ? '已添加到难点收藏' : '取消难点收藏');
    // Only the server knows under which id it is kept there.
    if (isCollected) this.detail.refresh();
  }

  private openHistory(): void {
    const { type, uid: targetId } = this.detail.value ?? {};
    this.openPage('RecordNoteEchoHistoryPage', { type, targetId });
  }

  private async onPushToDevice(): Promise<void> {
    // Without a detail there is nothing to push. The sound on the phone stops before the dialog
    // opens, and stays paused whatever comes of the dialog.
    if (!this.detail.value) return;
    this.player.pause();
    await UIKit.showPushTracksToDeviceDialog(this, [{ uid: this.detail.value.uid }]);
  }

  override navRightButtonPress(): void {
    // Renaming and moving need `kept`; without it, deleting is the only entry.
    const { kept } = this.kind;
    const remove = { title: '删除文件', run: () => this.remove() };
    const rename = { title: '修改名称', run: () => void this.rename() };
    const move = { title: '移动文件', run: () => void this.move() };
    UIKit.showActionSheet(this, kept ? [rename, remove, move] : [remove], ({ run }) => run());
  }

  private async rename(): Promise<void> {
    // A text returned here refuses the input, `undefined` accepts it, so an empty name is turned
    // down.
    const refuse = (text: string): string | undefined => (text ? undefined : '请输入名称');
    const name = await askForText(this, { title: '修改名称', placeholder: '请输入新名称', refuse });
    if (!name) return;
    // Tells whether the new name has reached the server: the file has to turn up in a category and
    // already bear that name. A file that still has its old name counts as not found.
    const find = async () => {
      const file = await this.findFile((await this.kind.kept?.getCategories())?.data);
      return file?.name === name ? file : undefined;
    };
    if (!(await callOnce(this, async () => this.kind.kept?.rename(this.uid, name), { find }))) return;
    DApplication.showToast('修改成功');
    // The lists have to know even if this page was closed during the call. Only the title and the
    // refresh depend on its still being there.
    this.tellLists();
    if (!this.controllerIsActive) return;
    this.viewPage?.rename(name);
    this.detail.refresh();
  }

  private remove(): void {
    const { kept } = this.kind;
    // `|| undefined` turns `false` into "nothing found": a file that is still in a category gives
    // `undefined`, one that is in none gives `true`.
    const isGone = async () => !(await this.findFile((await kept?.getCategories())?.data)) || undefined;
    askAndCall<unknown>(this, {
      message: '确定删除该文件吗？',
      call: () => this.kind.remove(this.uid),
      find: kept && isGone,
      doneText: '删除成功',
      mustFollow: this.tellLists,
      onDone: () => this.dissmissViewController(),
    });
  }

  /** Only the lists know where a file is, and what it is called. */
  private async findFile(
    categories: readonly Received<NoteCategory>[] = [],
  ): Promise<RecordNoteFileEntity | undefined> {
    // Reads the categories one after another and stops at the first hit, so a file in the third
    // one costs three reads. No categories give `undefined`.
    for (const { uid } of rowsWith(categories, 'uid')) {
      const files = await readFiles(this.getParams().action, uid);
      const file = files.find((other) => isSameId(other.uid, this.uid));
      if (file) return file;
    }
    return undefined;
  }

  private async getCategories(): Promise<NoteCategory[]> {
    // A failed call and an empty answer end alike, with a toast and an empty array, so callers
    // just stop when there are no rows.
    const answer = await this.waitFor(async () => this.kind.kept?.getCategories()).catch(() => undefined);
    const categories = rowsWith(answer?.data, 'uid', 'name');
    if (categories.length === 0) DApplication.showToast('获取文件夹信息失败');
    return categories;
  }

  private async move(): Promise<void> {
    const categories = await this.getCategories();
    if (categories.length === 0) return;
    // Serves the back button and a finished move alike.
    const close = () => void this.removeBottomToggle();
    const moveTo = (category: NoteCategory): void =>
      askAndCall<unknown>(this, {
        message: `是否将文件移动到${category.name}目录？`,
        call: async () => this.kind.kept?.move(this.uid, category.uid),
        // Looking into the target category is enough: if the file is there, the move has happened.
        find: () => this.findFile([category]),
        doneText: '移动文件成功',
        mustFollow: this.tellLists,
        onDone: close,
      });
    await this.showBottomToggle({
      children: <RecordNoteMoveSheet data={categories} onPressItem={moveTo} onPressBack={close} />,
    });
  }

  private async onPressCollectToCategory(): Promise<void> {
    const detail = await this.detail.need();
    if (!detail) return;
    const { categoryIds } = detail;
    // Missing ids and an empty array differ: without ids the content can't be collected at all,
    // while `[]` is a track that no category keeps yet and goes on to the sheet.
    if (!categoryIds) {
      DApplication.showToast('自定义内容不支持收藏');
      return;
    }
    const categories = await this.getCategories();
    if (categories.length === 0) return;
    await this.showBottomToggle({
      children: (
        <RecordNoteCollectSheet
          data={categories}
          categoryIds={categoryIds}
          onPressEnsure={(chosen) => void this.collect(categoryIds, chosen)}
          onPressBack={() => void this.removeBottomToggle()}
        />
      ),
    });
  }

  /** The categories are all that keep the track from now on. */
  private async collect(shown: readonly Id[], chosen: Id[]): Promise<void> {
    // Declared outside the callback because the toast needs the ids that were really sent: one or
    // more means collected, none means taken out.
    let categoryIds = chosen;
    const isCollected = await this.detail.change(async (detail) => {
      // Starts from the ids in the detail at the time of the change, not just from those the sheet
      // was opened with, and compares ids as strings.
      categoryIds = mergeEntries(detail.categoryIds ?? [], shown, chosen, String);
      await RecordNoteApi.postHandNoteReadlongCollect(this.getParams().parentId, this.uid, categoryIds);
      return RecordNoteDetailEntity.copy(detail, { categoryIds });
    });
    if (!isCollected) return;
    DApplication.showToast(categoryIds.length > 0 ? '收藏成功' : '取消收藏成功');
    // Told before the check below, as the lists need it even when this page has closed; only the
    // sheet depends on the page.
    this.tellLists();
    if (this.controllerIsActive) await this.removeBottomToggle();
  }
}
