/*
 * Shows one folder of the signed-in user's disk and opens the folders below it on the same kind of
 * screen. The route's params name the folder, and findFolder joins them with the account from the
 * sign-in into an OwnFolder. Folders below and the search get the account, the pick flags and the
 * collected state handed on, so that a pick begun further up can go on there.
 */
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { FolderController } from '../../../folders/FolderController';
import { OwnFolder } from '../../../folders/OwnFolder';
import type { FolderParams } from '../../../params';
import { isGiven } from '../../../records/PickTarget';
import { BaiduFileDetailListView } from './BaiduFileDetailListView';

/** One folder of the parent's own disk: played, kept and collected from here, or picked. */
export class BaiduFileDetailListController extends FolderController<OwnFolder, FolderParams> {
  private readonly signIn = new DiskSignIn(this, {
    returnTo: () => ({ code: 'BaiduNetHome' }),
    takesServersAccount: true,
  });

  override async controllerMount({ name, fs_id, isCollect }: FolderParams): Promise<void> {
    // An empty name falls back too. Without an fs_id the page offers no joining of a course.
    const args = { name: name || '百度网盘', isCollect, isSupportEdify: isGiven(fs_id) };
    this.start(await this.initPageView(BaiduFileDetailListView, { ...(await this.findDeviceArgs()), ...args }));
  }

  protected async findFolder(): Promise<OwnFolder> {
    const { parent_path: path = '/', name, fs_id } = this.getParams();
    return new OwnFolder(await this.signIn.get(), { path, name, fs_id });
  }

  /** For the folders below and the search in them. */
  private get handedOn() {
    const { isCollect } = this.getParams();
    // isSchedule stands behind the flags and so replaces a value of that name among them.
    return { ...this.signIn.account, ...this.pick.flags, isSchedule: this.isSchedule, isCollect };
  }

  protected openFolder({ path: parent_path, server_filename: name, fs_id }: BaiduFileEntity): void {
    // The path of the folder tapped becomes the parent_path of the next screen, whose findFolder
    // reads it from there.
    const params = { ...this.handedOn, parent_path, name, fs_id };
    this.openPage('BaiduFileDetailList', params);
  }

  protected openSearch(): void {
    const { parent_path } = this.getParams();
    this.openPage('BaiduFileDetailSearch', { ...this.handedOn, parent_path });
  }
}
