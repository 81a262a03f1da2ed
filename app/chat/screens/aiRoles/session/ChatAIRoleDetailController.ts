/*
 * Reads a conversation in pages and keeps what it has in one array that grows at both ends. A
 * cursor counts back from the newest dialog, which has 0, so the highest cursor stands at the top.
 * The view asks for more with a direction; each load works out its range from the ends of the
 * array, merges the answer and shows the whole again with a status.
 */
import { BaseController, DApplication, type Failure, reasonOf } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { PageSound } from '@/framework/media/PageSound';
import type { Id } from '@/framework/records/Id';
import { AiRoleApi } from '../../../api/AiRoleApi';
import { AIRoleDialog } from '../../../records/AIRoleDialog';
import { ChatAIRoleDetailView, type Direction } from './ChatAIRoleDetailView';

interface SessionParams {
  sessionId?: Id;
  interactionType?: string;
  title?: string;
}

const LIMIT = 50;

/** One conversation of the child with an AI role, to read and to hear. */
export class ChatAIRoleDetailController extends BaseController<SessionParams, ChatAIRoleDetailView> {
  override readonly whenSwitched = 'close';

  static override readonly textParams = ['title', 'interactionType'];

  /** From the oldest to the newest: their cursors fall to 0. */
  private dialogs: AIRoleDialog[] = [];
  /** A second load in the same direction would bring the same dialogs. */
  private readonly loading = new Set<Direction | undefined>();
  /** There is nothing to show, since it could not be read. */
  private hasFailed = false;
  private readonly sound = new PageSound(this);

  override async controllerMount({ title = '' }: SessionParams): Promise<void> {
    const page = await this.initPageView(ChatAIRoleDetailView, { title, sound: this.sound });
    page
      .on('onFlatListRefresh', (direction) => void this.load(direction))
      .on('onReloadPress', () => void this.load())
      .on('onShowImage', (url) => VLKNativePlugin.showImageOrVideo([{ type: 'image', url }], 0));
    this.on('return', this.tryAgain).on('online', this.tryAgain);
    await this.load();
  }

  private readonly tryAgain = (): void => {
    // Returning or getting a network reloads just after a failed first load; dialogs already shown
    // stay untouched.
    if (this.hasFailed) void this.load();
  };

  private async load(direction?: Direction): Promise<void> {
    // What counts as the first load is decided by the empty array, not by the direction, so a
    // scroll event on an empty page also starts from the beginning.
    const isInitial = this.dialogs.length === 0;
    if (this.loading.has(direction)) return;
    this.loading.add(direction);
    this.hasFailed = false;
    this.show(isInitial ? 'loading' : 'ready');
    try {
      const page = await this.loadPage(direction, isInitial);
      // The array is read again after the wait. The other direction may have finished meanwhile,
      // and its dialogs must not be lost.
      if (direction === 'BACKWARD') this.dialogs = [...this.dialogs, ...page];
      else if (page.length > 0) this.dialogs = [...page, ...this.dialogs];
      else if (this.controllerIsActive) DApplication.showToast('没有更多数据啦');
      this.show('ready');
    } catch (failure) {
      if (!isInitial && this.controllerIsActive) this.showErrorToast(failure as Failure);
      this.hasFailed = isInitial;
      this.refusal = reasonOf(failure);
      // A failed first load takes the whole page, a failed BACKWARD is marked at the list's end,
      // and a failed FORWARD leaves the list ready with just the toast.
      this.show(isInitial ? 'failed' : direction === 'BACKWARD' ? 'moreFailed' : 'ready');
    } finally {
      this.loading.delete(direction);
    }
  }

  private async loadPage(direction: Direction | undefined, isInitialQuery: boolean): Promise<AIRoleDialog[]> {
    const { sessionId = '', interactionType = '' } = this.getParams();
    const known = new Set(this.dialogs.map(({ cursor }) => cursor));
    const range = isInitialQuery ? { offset: 0, limit: LIMIT } : this.findRange(direction);
    const { data } = await AiRoleApi.getAIRoleDetail({ interactionType, sessionId, ...range, isInitialQuery });
    // The server counts upwards while the array falls, hence the reversal. Cursors already present
    // are dropped, so overlapping pages cause no doubles.
    return AIRoleDialog.entitysWithArray(data?.datas)
      .filter(({ cursor }) => !known.has(cursor))
      .reverse();
  }

  private findRange(direction: Direction | undefined): { offset: number; limit: number } {
    const newest = this.dialogs.at(-1)?.cursor ?? 0;
    // With 119 to 70 loaded this asks for 20 to 69. With 20 as the lowest cursor it asks for
    // offset 0 and limit 20, so that nothing known is fetched again.
    if (direction === 'BACKWARD') return { offset: Math.max(0, newest - LIMIT), limit: Math.min(LIMIT, newest) };
    // FORWARD continues above the highest cursor: after 119 comes offset 120.
    return { offset: (this.dialogs[0]?.cursor ?? -1) + 1, limit: LIMIT };
  }

  private show(status: 'loading' | 'ready' | 'failed' | 'moreFailed'): void {
    // Cursor 0 is the newest dialog. Once it is there, or while the array is empty, nothing more
    // can follow at the bottom.
    const hasMore = (this.dialogs.at(-1)?.cursor ?? 0) > 0;
    this.viewPage?.refreshChatDatasource([...this.dialogs], hasMore, status);
  }
}
