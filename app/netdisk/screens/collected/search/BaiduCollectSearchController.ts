/*
 * Filters the collected items and hands the chosen one to openCollected. The list comes from the
 * route; if that brought none, a search reads it and keeps it. Signing in comes before both,
 * because opening depends on the account that it leaves behind.
 */
import type { Page } from '@/widgets/lists/PagedList';
import { DiskSearchController } from '../../../flows/DiskSearchController';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { listCollected } from '../../../flows/listCollected';
import { openCollected } from '../../../flows/openSpace';
import type { CollectSearchParams } from '../../../params';
import { PickTarget } from '../../../records/PickTarget';
import { BaiduCollectSearchView } from './BaiduCollectSearchView';

/** Finds what the parents have collected, and opens it: to be played, or to be picked from. */
export class BaiduCollectSearchController extends DiskSearchController<string, CollectSearchParams> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  /** Nothing while the opener hadn't loaded it, or after something was deleted. */
  private collected = this.getParams().collectList ?? [];

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduCollectSearchView));
  }

  protected async find(keyword: string): Promise<Page<string>> {
    // The result isn't used here. It is awaited because open reads signIn.account and does nothing
    // while there is none.
    await this.signIn.get();
    if (this.collected.length === 0) this.collected = await listCollected();
    // The raw item is matched, query included: shareId finds /睡前故事?shareId=12.
    return { rows: this.collected.filter((item) => item.includes(keyword)), isOver: true };
  }

  protected open(item: string): void {
    const { account } = this.signIn;
    if (!account) return;
    const { flags: pick } = new PickTarget(this.getParams());
    // Emptying the list makes the next search read it from the server again; the rows already on
    // screen stay as they are.
    const refreshCallback = (): void => {
      this.collected = [];
    };
    void openCollected(this, item, { account, pick, refreshCallback });
  }
}
