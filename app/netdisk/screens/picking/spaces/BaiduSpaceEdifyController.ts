/*
 * Fills PickerController in for saved spaces. The spaces are found by the account's uk, and
 * opening one is left to openSpace, which gets the account, the pick's values and a way to refresh
 * this list.
 */
import type { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import type { DiskAccount } from '../../../flows/DiskSignIn';
import { listSpaces } from '../../../flows/listSpaces';
import { openSpace } from '../../../flows/openSpace';
import { PickerController } from '../../../flows/PickerController';
import { BaiduSpaceEdifyView } from './BaiduSpaceEdifyView';

/** Picks from the parent's saved spaces. */
export class BaiduSpaceEdifyController extends PickerController<SavedSpace> {
  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduSpaceEdifyView));
  }

  protected find({ uk }: DiskAccount): Promise<SavedSpace[]> {
    return listSpaces(uk);
  }

  protected open(space: SavedSpace, account: DiskAccount): void {
    // Not awaited, as open returns nothing; what follows is up to openSpace.
    void openSpace(this, space, { account, pick: this.pick.forPicking, refreshCallback: this.list.refresh });
  }

  protected openSearch(account: DiskAccount): void {
    // Renamed to the param names under which the search page is given the rows and the refresh.
    const { rows: shareSpaceList, refresh: refreshCallback } = this.list;
    const params = { ...account, ...this.pick.forPicking, shareSpaceList, refreshCallback };
    this.openPage('BaiduSpaceSearch', params);
  }
}
