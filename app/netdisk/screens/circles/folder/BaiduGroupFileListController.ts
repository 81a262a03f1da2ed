/*
 * Shows one level of a circle and opens the next one as a further page of the same name, so going
 * deeper stacks pages. The params decide both what the view offers and which CircleFolder is read;
 * opening an entry and adding to a course then work on that folder.
 */
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { hearDownloadReplies } from '../../../flows/downloadReplies';
import { CircleFolder } from '../../../folders/CircleFolder';
import { FolderController } from '../../../folders/FolderController';
import { areFiles } from '../../../folders/FolderSource';
import type { GroupFilesParams } from '../../../params';
import { BaiduGroupFileListView } from './BaiduGroupFileListView';

/** What a share circle holds, from its root down: tags, what was posted under them, and folders in there. */
export class BaiduGroupFileListController extends FolderController<CircleFolder, GroupFilesParams> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });

  override async controllerMount({ name, fileType, fs_id }: GroupFilesParams): Promise<void> {
    hearDownloadReplies();
    const args = {
      ...(await this.findDeviceArgs()),
      name: name || '群文件列表',
      isRoot: fileType === 'all',
      isSupportDump: true,
      isSupportEdify: Boolean(fs_id),
    };
    this.start(await this.initPageView(BaiduGroupFileListView, args));
  }

  protected async findFolder(): Promise<CircleFolder> {
    // The params are spread last, so a tag_id among them replaces '0'; a key present but undefined
    // would do so, too.
    return new CircleFolder(await this.signIn.get(), { tag_id: '0', ...this.getParams() });
  }

  protected openFolder(entry: BaiduFileEntity): void {
    const params = { ...this.signIn.account, ...this.folder?.placeOf(entry) };
    this.openPage('BaiduGroupFileList', params);
  }

  protected openSearch(): void {
    const { gid } = this.getParams();
    this.openPage('BaiduGroupFileSearch', { ...this.signIn.account, gid });
  }

  /** All files at once. */
  protected override joinEdify(): void {
    // Takes the files from the rows shown and leaves folders out.
    void this.folder?.addToCourse(this, areFiles(this.shown), this.pick);
  }
}
