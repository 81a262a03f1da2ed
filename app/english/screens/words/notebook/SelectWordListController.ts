/*
 * Lets words be ticked and then either adds them to the notebook or deletes them from it, as
 * isDelete says. The view keeps the choice and hands over its uids; onPressAdd sends them to add
 * or remove. Both tell the opener through the callback first and leave afterwards: adding goes on
 * to the notebook, deleting goes back.
 */
import { BaseController, DApplication, DJumpManager } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { PagedList } from '@/widgets/lists/PagedList';
import { EnglishApi } from '../../../api/EnglishApi';
import { readPage } from '../../../records/readPage';
import { PLAIN_CARD, WordEntity } from '../../../records/WordEntity';
import { SelectWordListView } from './SelectWordListView';

interface SelectWordListParams {
  /** Takes words out of the notebook instead of adding some. */
  isDelete?: boolean;
  /** Where the words to add come from. */
  type?: string;
  /** The uids of words that are chosen from the start; a text when another container opens the page. */
  selectWords?: Id[] | string;
  /** Gets the server's answer once the notebook has changed. */
  callback?: (answer: object) => void;
}

const { highTrack } = TrackDecorators;

/**
 * The text '[81112]' becomes [81112] and an empty text an empty array; an array is passed through
 * as it is. Other text has to be valid JSON, as JSON.parse throws on anything else.
 */
const readUids = (uids: Id[] | string): Id[] => (typeof uids === 'string' ? (JSON.parse(uids || '[]') as Id[]) : uids);

export class SelectWordListController extends BaseController<SelectWordListParams, SelectWordListView> {
  private readonly words = new PagedList<WordEntity>(this, {
    load: async ({ offset, limit }) => {
      // In delete mode the type is not used, as the words come from the notebook itself.
      const { isDelete, type = 'ocr' } = this.getParams();
      const page = { offset, limit };
      const answer = isDelete
        ? await EnglishApi.getNotebookNewWords(page)
        : await EnglishApi.getNotebookWordListByType(type, page);
      return readPage(WordEntity, answer, { extra: PLAIN_CARD });
    },
    limit: 1000,
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  override async controllerMount({ isDelete = false, selectWords }: SelectWordListParams): Promise<void> {
    // The earlier choice goes in with the view's arguments, before any words are loaded; the view
    // keeps it until they arrive.
    const page = await this.initPageView(SelectWordListView, { isDelete, selectWords: readUids(selectWords ?? []) });
    page
      .on('onLoadMore', this.words.loadMore)
      .on('onPressBack', () => this.navLeftButtonPress())
      .on('onPressSelectAll', () => this.onPressSelectAll())
      .on('onPressAdd', (uids) => this.onPressAdd(uids))
      .on('onReloadPress', this.words.reload);
    this.words.reload();
  }

  private async add(uids: Id[]): Promise<void> {
    const answer = await callOnce(this, () => EnglishApi.postNotebookNewWords(uids));
    // No answer means that nothing is reported and the ticks stay for another try.
    if (!answer) return;
    // The opener is told before the check below, so it learns of the change even if this page has
    // been left meanwhile.
    this.emitCallbackListener('callback', answer);
    DApplication.showToast('已添加');
    if (!this.controllerIsActive) return;
    // Cleared before the jump, so that coming back here doesn't offer the same words again.
    this.viewPage?.clearSelection();
    await DJumpManager.doJump({ code: 'NewWords' }, this);
  }

  private async remove(uids: Id[]): Promise<void> {
    // Asked before callOnce, so no request exists until the question is answered with yes.
    if (!(await confirm(this, '确定要删除所选单词吗？', { title: '提示' }))) return;
    const answer = await callOnce(this, () => EnglishApi.deleteNotebookNewWords(uids));
    if (!answer) return;
    this.emitCallbackListener('callback', answer);
    DApplication.showToast('已删除');
    // Going back is skipped if the page is no longer active; otherwise it could close whatever is
    // shown by then.
    if (this.controllerIsActive) this.navLeftButtonPress();
  }

  /**
   * Serves the view's button in both modes, so this runs for deleting too.
   */
  @highTrack()
  onPressAdd(uids: Id[]): void {
    void (this.getParams().isDelete ? this.remove(uids) : this.add(uids));
  }

  /**
   * The body is empty because the view changes the choice itself; the call matters for the
   * decorator alone.
   */
  @highTrack()
  onPressSelectAll(): void {}

  /**
   * Overridden to put the decorator around the base method. The view's close event and the end of
   * remove both come through here.
   */
  @highTrack()
  override navLeftButtonPress(): void {
    super.navLeftButtonPress();
  }
}
