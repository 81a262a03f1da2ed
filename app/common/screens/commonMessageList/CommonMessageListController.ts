/*
 * Loads group messages page by page and marks the unread ones as read without a tap. `PagedList`
 * decides when to load and passes its rows to the view; `loadPage` fetches a page and starts
 * `markAsRead` beside it. When the server confirms the marking, whoever opened the page is told
 * through `callback`. A press on a message opens its group.
 */
import { ApiUtils, type GroupMessage } from '@/domain/shared/ApiUtils';
import { BaseController, DJumpManager, type Failure } from '@/framework';
import { type Page, PagedList, type PageRequest } from '@/widgets/lists/PagedList';
import { CommonMessageListView } from './CommonMessageListView';

interface CommonMessageListParams {
  /** Called when the messages count as read. */
  callback?: () => void;
}

const PAGE_LIMIT = 20;
const UNREAD = 0;

/** What happened in the user's study groups. Messages that were loaded count as read. */
export class CommonMessageListController extends BaseController<CommonMessageListParams, CommonMessageListView> {
  private readonly messages = new PagedList<GroupMessage>(this, {
    load: (request) => this.loadPage(request),
    show: (paged) => this.viewPage?.refreshListData(paged),
    limit: PAGE_LIMIT,
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(CommonMessageListView);
    page
      .on('onMessageRefresh', this.messages.refresh)
      .on('onLoadMore', this.messages.loadMore)
      .on('onReloadPress', this.messages.reload)
      .on('onCellPress', (message) => void this.openGroup(message));
    this.messages.reload();
  }

  private async loadPage(request: PageRequest): Promise<Page<GroupMessage>> {
    // Read before the request: `known` stands in when the answer has no total, and `shown` tells
    // later whether rows were on the screen.
    const { rows: shown, total: known } = this.messages;
    const held = shown.slice(0, request.offset);
    try {
      const { messages, total = known } = await ApiUtils.getGroupMessage(request);
      // An answer without messages doesn't clear the list: for the first page the rows already
      // shown are returned again, for a later page none are added.
      if (!messages) return { rows: request.offset === 0 ? shown : [], total };
      const rows = [...held, ...messages];
      // Not awaited, so the rows don't wait for the marking. With offset 20 and 15 new messages it
      // looks through all 35, while the list gets the 15 and goes on at 35.
      void this.markAsRead(rows);
      return { rows: messages, total, nextOffset: request.offset + messages.length };
    } catch (failure) {
      // With rows on the screen the list tells it itself.
      if (shown.length === 0 && this.controllerIsActive) this.showErrorToast(failure as Failure);
      // Thrown on, toast or not, so that `PagedList` learns of the failure, too.
      throw failure;
    }
  }

  private async markAsRead(messages: GroupMessage[]): Promise<void> {
    // Read messages and those without a `uid` turn into an empty array, which `flatMap` drops.
    // Statuses 0, 1, 0 with uids 5, 6, 7 give 5 and 7.
    const uids = messages.flatMap(({ uid, status }) => (status === UNREAD && uid) || []);
    if (uids.length === 0 || !this.controllerIsActive) return;
    const answer = await this.callWithWait(() => ApiUtils.patchMessageRead(uids));
    // Any answer but 'ok' leaves the opener uninformed.
    if (answer?.data === 'ok') this.emitCallbackListener('callback');
  }

  private openGroup({ group = {} }: GroupMessage): Promise<void> {
    const callback = (answer: unknown): void => Logger.info('The group answers:', answer);
    return DJumpManager.doJump({ code: DJumpManager.ROUTE_GROUP_DETAIL_CODE, params: { group, callback } }, this);
  }
}
