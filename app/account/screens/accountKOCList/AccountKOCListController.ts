/*
 * Loads the followed broadcasters into a list page and opens a pressed one in the native detail
 * page. The view must exist before the list is created, because each result is shown through it.
 */
import { BaseController, DJumpManager } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { AccountApi } from '../../api/AccountApi';
import { AccountKOCListView, type Broadcaster } from './AccountKOCListView';

/** The broadcasters that the user follows, as many as one answer holds. */
export class AccountKOCListController extends BaseController<{ title?: string }> {
  override async controllerMount(params: { title?: string }): Promise<void> {
    const page = await this.initPageView(AccountKOCListView, params);
    const broadcasters = new PagedList<Broadcaster>(this, {
      load: async () => {
        const { data } = await AccountApi.getKOCList();
        // Everything arrives in one answer, so the list is over at once. An answer without data
        // counts as an empty list.
        return { rows: (data?.datas ?? []) as Broadcaster[], isOver: true };
      },
      show: (paged) => page.reloadData(paged),
    });
    page.on('onPressItem', ({ uid }) => this.openBroadcaster(uid)).on('onReloadPress', broadcasters.reload);
    broadcasters.reload();
  }

  private openBroadcaster(uid: number): void {
    this.openPage(DJumpManager.NATIVE_BROADCASTER_DETAIL_CODE, { uid, isChannel: true });
  }
}
