/*
 * Searches the list of files that the opening page put into the params, without asking the net
 * disk for more. DiskSearchController calls find with the keyword, and open then either plays the
 * file found or goes on to its folder. The sign-in made in find supplies the account that open
 * relies on.
 */
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import type { Page } from '@/widgets/lists/PagedList';
import { DiskSearchController } from '../../../flows/DiskSearchController';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { closeDeleted } from '../../../flows/deleteSpace';
import { ShareFolder } from '../../../folders/ShareFolder';
import type { SpaceFileSearchParams } from '../../../params';
import { PickTarget } from '../../../records/PickTarget';
import { shareOf } from '../../../records/shareOf';
import { BaiduSpaceFileSearchView } from './BaiduSpaceFileSearchView';

/** Finds files and folders by name, among those that the folder below shows. */
export class BaiduSpaceFileSearchController extends DiskSearchController<BaiduFileEntity, SpaceFileSearchParams> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  /**
   * Built once from the params; later changes to the folder don't reach it.
   */
  private readonly files = BaiduFileEntity.entitysWithArray(this.getParams().list);

  override async controllerMount({ title }: SpaceFileSearchParams): Promise<void> {
    this.start(await this.initPageView(BaiduSpaceFileSearchView, { title }));
  }

  protected async find(keyword: string): Promise<Page<BaiduFileEntity>> {
    // The result isn't used here, but open reads signIn.account and does nothing without one.
    await this.signIn.get();
    const wanted = keyword.toLowerCase();
    // Both sides are in lower case, so "SONG" finds "My Song.mp3".
    const rows = this.files.filter(({ server_filename }) => server_filename.toLowerCase().includes(wanted));
    // All matches come at once, so there is no further page to load.
    return { rows, isOver: true };
  }

  protected open(file: BaiduFileEntity): void {
    const { account } = this.signIn;
    if (!account) return;
    const share = shareOf(this.getParams());
    if (!file.isFolder) {
      // The whole result list goes along with the chosen file.
      void new ShareFolder(account, share).playFound(this, this.results.rows, file);
      return;
    }
    const { path: dir, server_filename: name, fs_id: fsid } = file;
    // dir, name and fsid stand last so that they replace those of the folder searched from, which
    // the earlier spreads may carry.
    const folder = { ...account, ...share, ...new PickTarget(this.getParams()).flags, dir, name, fsid };
    // Only the folders of saved spaces are searched.
    const params = { ...folder, isCreated: true, refreshCallback: () => closeDeleted(this) };
    this.openPage('BaiduSpaceList', params);
  }
}
