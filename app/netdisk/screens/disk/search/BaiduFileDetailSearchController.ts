/*
 * Searches the user's disk from the folder in the params downwards and handles taps on the hits.
 * The sign-in in find comes first, and open relies on the account that it leaves behind. A found
 * folder opens as a screen of its own with the pick flags handed on, while a file is played among
 * the other hits.
 */
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { Page } from '@/widgets/lists/PagedList';
import { DiskSearchController } from '../../../flows/DiskSearchController';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { searchDisk } from '../../../flows/searchDisk';
import { OwnFolder } from '../../../folders/OwnFolder';
import type { FileSearchParams } from '../../../params';
import { PickTarget } from '../../../records/PickTarget';
import { BaiduFileDetailSearchView } from './BaiduFileDetailSearchView';

/** Finds files and folders in and below a folder of the parent's own disk. */
export class BaiduFileDetailSearchController extends DiskSearchController<BaiduFileEntity, FileSearchParams> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduFileDetailSearchView));
  }

  protected async find(keyword: string): Promise<Page<BaiduFileEntity>> {
    const { access_token } = await this.signIn.get();
    // searchDisk's answer is taken as the whole result, so isOver tells the list to ask for no
    // further page.
    return { rows: await searchDisk(access_token, keyword, this.getParams().parent_path), isOver: true };
  }

  protected open(file: BaiduFileEntity): void {
    const { account } = this.signIn;
    if (!account) return;
    const { path, server_filename: name, fs_id, isFolder } = file;
    if (!isFolder) {
      // The rows go along with the tapped file, so that the found files can be played from it on.
      void new OwnFolder(account, { path }).playFound(this, this.results.rows, file);
      return;
    }
    const { isCollect } = this.getParams();
    // A hit at /故事/西游记 opens with just that path as its parent_path.
    const params = { ...account, ...new PickTarget(this.getParams()).flags, parent_path: path, name, fs_id, isCollect };
    this.openPage('BaiduFileDetailList', params);
  }
}
