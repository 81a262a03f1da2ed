/*
 * Keeps the notices of the system and interaction tabs and tracks which of them were read. Each
 * tab has its own list, and whatever a list loads is stored under the tab's index and sent to the
 * view together with a test for being read. Reading a notice updates the read marks first and then
 * redraws. On leaving, the host is told whether unread notices remain, as far as that is known.
 */
import { BaseController, DApplication, DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { confirm } from '@/widgets/flows/confirm';
import { NOTHING_LOADED, PagedList, type PagedRows } from '@/widgets/lists/PagedList';
import { NotificationApi } from '../../api/NotificationApi';
import { Notice } from '../../records/Notice';
import { NotificationView } from './NotificationView';
import { ReadNotices } from './ReadNotices';

const { cellTrack, clickTrack } = TrackDecorators;

/** By tab: how the server and the usage tracker call it. */
const TABS = [
  { style: 'system', moduleCode: 'System' },
  { style: 'interaction', moduleCode: 'Community' },
] as const;

/** What the maker and other people have to tell. */
export class NotificationController extends BaseController<object, NotificationView> {
  override mModuleCode: string = TABS[0].moduleCode;
  private readonly read = new ReadNotices();
  /**
   * Shares its indexes with TABS and lists, so the order of the tabs ties the three together. Each
   * entry holds the tab's last reported rows and status.
   */
  private readonly shown: PagedRows<Notice>[] = TABS.map(() => NOTHING_LOADED);
  private readonly lists = TABS.map(({ style }, index) => this.createList(style, index));

  /** Only the newest ones are shown. */
  private createList(style: string, index: number): PagedList<Notice> {
    // One request is all there is: isOver is true whatever comes back, so at most the 40 rows
    // asked for are shown.
    return new PagedList<Notice>(this, {
      load: async (request) => {
        const { messages } = await NotificationApi.getSystemNotificationList({ ...request, created: '', style });
        return { rows: Notice.entitysWithArray(messages), isOver: true };
      },
      show: (paged) => {
        this.shown[index] = paged;
        this.refresh();
      },
      limit: 40,
    });
  }

  override async controllerMount(): Promise<void> {
    this.MainEntryController = true;
    // The read marks must be there before any list is shown, or notices read earlier would first
    // appear as unread.
    await this.read.load();
    const moduleCodes = TABS.map(({ moduleCode }) => moduleCode);
    const page = await this.initPageView(NotificationView, { moduleCodes });
    page
      .on('onTabChange', (index) => this.onTabChange(index))
      .on('onNotificationCellPress', (notice) => void this.handleNotificationItemPress(notice))
      .on('onReloadPress', (index) => this.lists[index]?.reload());
    // Both tabs load at once and not on the first visit, so marking all as read and the final
    // report to the host cover the hidden tab as well.
    for (const list of this.lists) list.reload();
  }

  /**
   * Sends all tabs anew, in fresh objects, even if one list or just the read marks have changed.
   */
  private refresh(): void {
    const isRead = (notice: Notice) => this.read.has(notice);
    this.viewPage?.refreshNotifications(this.shown.map((paged) => ({ paged, isRead })));
  }

  // ---- Reading ----

  private async markRead(notices: readonly Notice[]): Promise<void> {
    // Waits for the marks to be added, because the redraw asks this same object which notices are
    // read.
    await this.read.add(notices);
    this.refresh();
  }

  @cellTrack()
  async handleNotificationItemPress(notice: Notice): Promise<void> {
    const { title, message, text, jump } = notice;
    // Marked when opened, without waiting: closing the dialog without following the link leaves
    // the notice read too.
    void this.markRead([notice]);
    const titles = { title: title || '消息详情', enterTitle: jump?.code ? '去查看' : '好的' };
    const wantsMore = await confirm(this, message || text, titles);
    // Both conditions are needed: a notice without a jump code offers a plain confirmation, and
    // accepting it leads nowhere.
    if (wantsMore && jump?.code) await DJumpManager.doJump({ ...jump, params: { ...jump.params } }, this);
  }

  override navRightButtonPress(): void {
    void this.markAllRead();
  }

  /** What hasn't loaded yet stays unread. */
  private async markAllRead(): Promise<void> {
    if (!(await confirm(this, '是否标记所有的消息为已读？', { title: '标记已读' }))) return;
    // Takes the rows of all tabs, not just those of the visible one.
    await this.markRead(this.shown.flatMap(({ rows }) => rows));
  }

  /** The host marks its own button. Of a list that could not be read nobody knows whether it has news. */
  override controllerUnmount(): void {
    // An empty list has nothing unread, since every() is true for no rows. One unread notice is
    // enough to report true, but false needs all lists to be 'ready': with one list read and the
    // other failed, the host isn't called.
    const hasUnread = this.shown.some(({ rows }) => !rows.every((notice) => this.read.has(notice)));
    const isKnown = this.shown.every(({ status }) => status === 'ready');
    if (hasUnread || isKnown) VLKNativePlugin.refreshUnReadMessageState(hasUnread);
  }

  // ---- Tabs ----

  override viewDidAppear(): void {
    this.reportTab();
  }

  /** The press still belongs to the tab that the user leaves. */
  private onTabChange(index: number): void {
    // These calls have to come before mModuleCode changes, so that the press is tracked under the
    // old tab and the tab report below under the new one.
    if (index === 0) this.goToTabSystem();
    else this.goToTabCommunity();
    this.mModuleCode = TABS[index]?.moduleCode ?? '';
    this.reportTab();
  }

  /**
   * Empty on purpose of its use: the call matters only for the tracking decorator around it.
   */
  @clickTrack()
  goToTabSystem(): void {}

  @clickTrack()
  goToTabCommunity(): void {}

  /**
   * Reports whatever mModuleCode holds now, so callers set it first. It runs when the page appears
   * and after each change of tab.
   */
  private reportTab(): void {
    const attributes = { traceId: this.traceId, p_catId: this.mUid };
    DApplication.trackTabShow(this.fromPage, this.pageName, this.mModuleCode, attributes);
  }
}
