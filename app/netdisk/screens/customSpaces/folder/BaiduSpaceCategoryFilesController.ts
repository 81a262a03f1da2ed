/*
 * Builds the folder behind the files page of a custom space, and opens a search from it. Building
 * takes three steps in order: sign in, complete the share if the route brought only part of it,
 * and add the folder's own name, path and ids. The search starts from the finished folder and not
 * from the route, so it inherits the completed share.
 */
import { type DiskAccount, DiskSignIn } from '../../../flows/DiskSignIn';
import { FolderController } from '../../../folders/FolderController';
import { SpaceFolder } from '../../../folders/SpaceFolder';
import type { ShareParams, SpaceCategoryFilesParams } from '../../../params';
import { completeShare, shareOf } from '../../../records/shareOf';
import { BaiduSpaceCategoryFilesView } from './BaiduSpaceCategoryFilesView';

/** A folder of a custom space: there are only files in it. */
export class BaiduSpaceCategoryFilesController extends FolderController<SpaceFolder, SpaceCategoryFilesParams> {
  private readonly signIn = new DiskSignIn(this, {
    returnTo: () => ({ code: 'BaiduNetHome' }),
    takesServersAccount: true,
  });

  override async controllerMount({ name = '' }: SpaceCategoryFilesParams): Promise<void> {
    this.start(await this.initPageView(BaiduSpaceCategoryFilesView, { ...(await this.findDeviceArgs()), name }));
  }

  protected async findFolder(): Promise<SpaceFolder> {
    const account = await this.signIn.get();
    const { name, dir, fsid, folderId } = this.getParams();
    // The folder's own values come after the share's and replace any that have the same key.
    return new SpaceFolder(account, { ...(await this.findShare(account)), name, dir, fsid, folderId });
  }

  /** The device plays the files with it. Who comes from the simple mode only knows which space it is. */
  private async findShare({ uk }: DiskAccount): Promise<ShareParams> {
    const known = shareOf(this.getParams());
    const { uid, shortURL, spwd } = known;
    // Only a share with a uid can be looked up, and only a missing shortURL or spwd calls for it:
    // uid 15 without spwd asks the server, uid 15 with both doesn't.
    if (!uid || (shortURL && spwd)) return known;
    // If nothing is found, the folder is still built from what the route gave.
    return (await completeShare(known, uk)) ?? known;
  }

  protected openFolder(): void {}

  protected async openSearch(): Promise<void> {
    // A press may come before the folder is ready. It then waits for getFolder, and without a
    // folder no search opens.
    const folder = this.folder ?? (await this.callWithWait(this.getFolder));
    if (!folder) return;
    const { account, share } = folder;
    const place = { dir: share.dir, type: 'files' } as const;
    const params = { ...account, ...shareOf(share), ...this.pick.flags, isSchedule: this.isSchedule, ...place };
    this.openPage('BaiduSpaceCategorySearch', params);
  }
}
