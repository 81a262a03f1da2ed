/*
 * Sends a keyword to the server for one circle and turns the answer into rows. A folder among them
 * opens the circle's list page, while a file is played from the results. Both steps lean on the
 * same sign-in: find waits for it, and open reads the account it holds and does nothing while
 * there is none.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { readListing } from '@/domain/netDisk/platformAnswers';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { Page } from '@/widgets/lists/PagedList';
import { DiskSearchController } from '../../../flows/DiskSearchController';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { CircleFolder } from '../../../folders/CircleFolder';
import type { GroupFileSearchParams } from '../../../params';
import { BaiduGroupFileSearchView } from './BaiduGroupFileSearchView';

/** Finds files and folders in one share circle. */
export class BaiduGroupFileSearchController extends DiskSearchController<BaiduFileEntity, GroupFileSearchParams> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduGroupFileSearchView));
  }

  protected async find(key: string): Promise<Page<BaiduFileEntity>> {
    const { access_token } = await this.signIn.get();
    const { gid = '' } = this.getParams();
    const { rows } = readListing(await BaiduApi.pstBaiduGroupFileSearch({ access_token }, { gid, key }));
    // One answer is the whole result, so isOver is true at once and no second page follows.
    return { rows: BaiduFileEntity.entitysWithArray(rows).filter((entry) => entry.isOfUse), isOver: true };
  }

  protected open(entry: BaiduFileEntity): void {
    const { account } = this.signIn;
    if (!account) return;
    // The gid is enough here, as placeOf takes the folder's whereabouts from the entry.
    const circle = new CircleFolder(account, { gid: this.getParams().gid });
    if (entry.isFolder) {
      const params = { ...account, ...circle.placeOf(entry) };
      // The rows found go along as the list to play, beginning with the pressed one.
      this.openPage('BaiduGroupFileList', params);
    } else void circle.play(this, this.results.rows, entry);
  }
}
