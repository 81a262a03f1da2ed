/*
 * Searches the downloads by name without asking the server again: the list page hands over its
 * rows in the params, and each keyword filters them. If none came along, the first search loads
 * them and keeps them for the next. A found folder opens its files, and a found file is pushed
 * along with the rest of its folder, not just with the other hits.
 */
import { DownloadedFile, DownloadedFolder } from '@/domain/netDisk/records/downloads';
import type { Page } from '@/widgets/lists/PagedList';
import { DiskSearchController } from '../../../flows/DiskSearchController';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { requireDevice } from '../../../flows/pushFiles';
import type { DownSearchParams } from '../../../params';
import {
  type Download,
  filesOf,
  isFile,
  listDownloads,
  openDownloadedFolder,
  pushDownloads,
  pushDownloadsFrom,
} from '../downloads';
import { BaiduDownSearchView } from './BaiduDownSearchView';

const ALL_ARE_PLAYED = '推送播放只支持当前选中播放音视频，不支持播放文件夹的音频，确定要推送内容到设备吗？';

/** Finds what the page below has loaded. */
export class BaiduDownSearchController extends DiskSearchController<Download, DownSearchParams> {
  private readonly signIn = new DiskSignIn(this, {
    returnTo: () => ({ code: 'BaiduDownList', params: { isFile: true } }),
  });
  /** None while that page hadn't loaded them. */
  private downloads: Download[] = this.readOpeners();

  private get files(): DownloadedFile[] {
    return this.downloads.filter(isFile);
  }

  override async controllerMount({ isFile: areFolders }: DownSearchParams): Promise<void> {
    const page = await this.initPageView(BaiduDownSearchView, { isFolder: areFolders === false });
    this.start(page);
    page.on('onPushDevice', () => void this.pushAll());
  }

  /**
   * Called while the fields are set up, before controllerMount, so it can use the params but no
   * view. The rows are turned into entities because isFile goes by their class.
   */
  private readOpeners(): Download[] {
    const { isFile: areFolders, folderList, audioList } = this.getParams();
    return areFolders === false
      ? DownloadedFile.entitysWithArray(audioList)
      : DownloadedFolder.entitysWithArray(folderList);
  }

  protected async find(keyword: string): Promise<Page<Download>> {
    // An empty list counts as not loaded, so a folder that really has no files is asked for again
    // with each search.
    if (this.downloads.length === 0) {
      this.downloads = await listDownloads(await this.signIn.getUk(), this.getParams());
    }
    // Upper and lower case differ here: A does not find a.mp3.
    return { rows: this.downloads.filter(({ name }) => name.includes(keyword)), isOver: true };
  }

  protected open(download: Download): void {
    if (isFile(download)) void pushDownloadsFrom(this, this.files, download);
    else openDownloadedFolder(this, download);
  }

  private async pushAll(): Promise<void> {
    // Taken from all files, not from the hits: after a search for 星 the push still holds 两只老虎.mp3.
    const files = filesOf(this.files);
    // The device is checked first, even when there is nothing to push; an empty list then ends
    // without a message.
    if (!(await requireDevice()) || files.length === 0) return;
    await pushDownloads(this, files, { title: '推送设备', question: ALL_ARE_PLAYED });
  }
}
