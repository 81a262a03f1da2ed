/*
 * Searches the saved spaces in memory: the opener's list is used when it has rows, otherwise the
 * first search loads one. Opening a result hands on the account and what is being picked for, with
 * a callback that drops the space from the list, searches again and tells the opener.
 */
import { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import { isSameId } from '@/framework/records/Id';
import type { Page } from '@/widgets/lists/PagedList';
import { DiskSearchController } from '../../../flows/DiskSearchController';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { deleteSpace } from '../../../flows/deleteSpace';
import { listSpaces } from '../../../flows/listSpaces';
import { openSpace } from '../../../flows/openSpace';
import type { SpaceSearchParams } from '../../../params';
import { PickTarget } from '../../../records/PickTarget';
import { BaiduSpaceSearchView } from './BaiduSpaceSearchView';

/** Finds saved spaces by name. */
export class BaiduSpaceSearchController extends DiskSearchController<SavedSpace, SpaceSearchParams> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  /** None while the opener hadn't loaded them. */
  private spaces = SavedSpace.entitysWithArray(this.getParams().shareSpaceList);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(BaiduSpaceSearchView);
    page.on('onDeleteSpace', ({ uid }) => void deleteSpace(this, this.signIn, uid));
    this.start(page);
  }

  /**
   * An empty list counts as not loaded, so an account without spaces asks again at each search.
   * Names are compared with their case, and all hits come as one final page.
   */
  protected async find(keyword: string): Promise<Page<SavedSpace>> {
    const { uk } = await this.signIn.get();
    if (this.spaces.length === 0) this.spaces = await listSpaces(uk);
    return { rows: this.spaces.filter(({ name }) => name.includes(keyword)), isOver: true };
  }

  protected open(space: SavedSpace): void {
    const { account } = this.signIn;
    if (!account) return;
    // The space has to leave the list before the refresh, because find reads from memory and would
    // show it again.
    const refreshCallback = (): void => {
      this.spaces = this.spaces.filter(({ uid }) => !isSameId(uid, space.uid));
      this.results.refresh();
      this.emitCallbackListener('refreshCallback', {});
    };
    const { flags: pick } = new PickTarget(this.getParams());
    void openSpace(this, space, { account, pick, refreshCallback });
  }
}
