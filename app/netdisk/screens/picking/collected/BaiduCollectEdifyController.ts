/*
 * Fills PickerController in for collected items, which are plain strings here: where they come
 * from, what opening one does, and what the search page receives. The page is mounted first and
 * then handed to start.
 */
import type { DiskAccount } from '../../../flows/DiskSignIn';
import { listCollected } from '../../../flows/listCollected';
import { openCollected } from '../../../flows/openSpace';
import { PickerController } from '../../../flows/PickerController';
import { BaiduCollectEdifyView } from './BaiduCollectEdifyView';

/** Picks from what the parents have collected. */
export class BaiduCollectEdifyController extends PickerController<string> {
  /**
   * A field is set after the base constructor has run, so that constructor can't use it yet.
   */
  protected readonly find = listCollected;

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduCollectEdifyView));
  }

  protected open(item: string, account: DiskAccount): void {
    void openCollected(this, item, { account, pick: this.pick.forPicking, refreshCallback: this.list.refresh });
  }

  protected openSearch(account: DiskAccount): void {
    // The search gets the rows this list holds at the moment of opening.
    const params = { ...account, ...this.pick.forPicking, collectList: this.list.rows };
    this.openPage('BaiduCollectSearch', params);
  }
}
