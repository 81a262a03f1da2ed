/*
 * Runs the downloads page in both its forms: the list of folders and, with isFile false in the
 * params, the files of one folder. The rows come from the server, while pushing, removing and
 * synchronising are commands to the device. Its report comes back as a notification from the host,
 * and the rows are then loaded again. Pushing all and removing check the device first, and the
 * commands to synchronise or remove wait for the account's uk, which they carry.
 */
import type { DownloadedFile, DownloadedFolder } from '@/domain/netDisk/records/downloads';
import { BaseController, DApplication } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { confirm } from '@/widgets/flows/confirm';
import { PagedList } from '@/widgets/lists/PagedList';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { toDownloadTask } from '../../../flows/downloadReplies';
import { requireDevice, tell } from '../../../flows/pushFiles';
import type { DownListParams } from '../../../params';
import {
  type Download,
  filesOf,
  isFile,
  listDownloads,
  openDownloadedFolder,
  pushDownloads,
  pushDownloadsFrom,
} from '../downloads';
import { BaiduDownListView } from './BaiduDownListView';

const REPORTED = 'Notification_REFRESH_DOWN_LIST_EVENT';
/**
 * Without this limit a device that does not answer would keep the waiting open for good.
 */
const REPORTS_WITHIN_MS = 5000;
const SUCCESS = 200;

/**
 * A state without a text here does not stop a push, so one that is unknown is treated as playable.
 */
const NOT_THERE: Partial<Record<string, string>> = {
  EXECUTING: '下载中的音频不支持推送，请选择已下载完成的音频推送播放。',
  FAILED: '下载失败的音频不支持推送，请选择已下载完成的音频推送播放。',
};

/** Until the device has reported its downloads, or should have. */
const awaitReport = (): Promise<void> =>
  new Promise((resolve) => {
    // Timer and notification both end here, and each clears away the other. It reads two constants
    // that are set below it, so it must not run before both are there.
    const end = (): void => {
      clearTimeout(timer);
      hearing.remove();
      resolve();
    };
    const timer = setTimeout(end, REPORTS_WITHIN_MS);
    const hearing = listenToHost(REPORTED, end);
  });

/** What the device has downloaded, as the server knows it: folders, and the files of each. */
export class BaiduDownListController extends BaseController<DownListParams, BaiduDownListView> {
  private readonly signIn = new DiskSignIn(this, {
    returnTo: () => ({ code: 'BaiduDownList', params: { isFile: true } }),
  });
  /**
   * Everything is loaded as one page, hence isOver. The view is optional in show because rows
   * could arrive while there is none.
   */
  private readonly downloads = new PagedList<Download>(this, {
    load: async () => ({ rows: await listDownloads(await this.signIn.getUk(), this.getParams()), isOver: true }),
    show: (paged) => this.viewPage?.reloadData(paged),
  });

  /** The page shows the files of one folder. */
  private get isFolder(): boolean {
    // Compared with false itself: a missing isFile means the list of folders, just as in
    // listDownloads.
    return this.getParams().isFile === false;
  }

  private get finished(): DownloadedFile[] {
    // Empty for the list of folders, as isFile lets none of them through.
    return this.downloads.rows.filter(isFile).filter(({ status }) => status === 'FINISHED');
  }

  override async controllerMount({ name }: DownListParams): Promise<void> {
    const { isFolder, downloads } = this;
    // A name in the params counts for a folder's page alone; the list of folders, and a folder
    // without a name, get the fixed title.
    const page = await this.initPageView(BaiduDownListView, { isFolder, name: (isFolder && name) || '下载管理' });
    page
      .on('onPressItem', (download) => this.press(download))
      .on('onSearchFile', () => this.openSearch())
      .on('onPushDevice', () => void this.pushAll())
      .on('onDeletePress', () => void this.remove())
      .on('onReloadPress', downloads.reload);
    // Listening begins before the first load, so a report that arrives during it is not missed.
    this.endWithScreen(listenToHost(REPORTED, ({ data }) => this.hearReport(data?.code)));
    downloads.reload();
  }

  private hearReport(code?: number): void {
    if (code !== SUCCESS) return;
    // Both levels can be open.
    if (this.mFocused) DApplication.showToast('更新成功');
    // Outside the check for focus: a page that lies below another one loads anew too and is up to
    // date when the user returns to it.
    this.downloads.refresh();
  }

  override navRightButtonPress(): void {
    void this.synchronise();
  }

  /** 同步 */
  private async synchronise(): Promise<void> {
    const uk = await this.callWithWait(() => this.signIn.getUk());
    // Without a uk the command could not say whose downloads are meant, so none is sent.
    if (!uk) return;
    DApplication.showToast('正在同步');
    VLKNativePlugin.sendSynchroDownloadTask({ biz: 'bdCloud', ext: { uk } });
  }

  private press(download: Download): void {
    if (!isFile(download)) {
      openDownloadedFolder(this, download);
      return;
    }
    const reason = NOT_THERE[download.status];
    // The tapped file's own state comes first, then whether anything is finished at all.
    // pushDownloadsFrom puts the tapped file behind the finished ones and starts at its first
    // place: tapping b in [a, b] gives [a, b, b] with index 1.
    if (reason) tell(this, reason);
    else if (this.finished.length === 0) tell(this, '当前无下载完音频，无法推送，请下载完后推送');
    else void pushDownloadsFrom(this, this.finished, download);
  }

  private async pushAll(): Promise<void> {
    if (!(await requireDevice())) return;
    // filesOf also drops entries marked as directories, so the list can be empty although
    // something is finished.
    const files = filesOf(this.finished);
    if (files.length > 0) await pushDownloads(this, files);
    else tell(this, '当前无下载完音频，无法推送，请下载完后推送', '推送设备');
  }

  /** 远程删除: the list of folders shows it once the device has reported. */
  private async remove(): Promise<void> {
    if (!(await requireDevice())) return;
    const { name = '', path = '', uid: traceId = 0 } = this.getParams();
    // Asked after the check of the device, so that nobody confirms a removal that can't be sent.
    if (!(await confirm(this, `确定要删除${name}?`, { title: '删除下载', enterTitle: '确定删除' }))) return;
    const uk = await this.callWithWait(() => this.signIn.getUk());
    if (!uk) return;
    // Goes back to the list of folders and closes a search that lies between, so the user sees the
    // list when the report changes it.
    await this.popToViewController('BaiduDownList');
    // This page has closed by then: the indicator belongs to none.
    void DApplication.waitFor(awaitReport, '', {});
    // The waiting above is not awaited: this command has to go out while it lasts, for the report
    // that ends it comes from the device.
    const datas = [{ ...toDownloadTask(path, uk), traceId }];
    this.inItsName(() => VLKNativePlugin.sendDeleteDownloadTask({ datas }));
  }

  private openSearch(): void {
    const { rows } = this.downloads;
    const { access_token, uk, name, folderId } = this.getParams();
    // The rows travel under the name that fits their kind. The cast holds because listDownloads
    // returns folders alone unless isFile is false. If nothing is loaded yet, the search gets an
    // empty list and loads for itself.
    const lists = this.isFolder ? { audioList: rows.filter(isFile) } : { folderList: rows as DownloadedFolder[] };
    const params = { access_token, uk, name, folderId, isFile: !this.isFolder, ...lists };
    this.openPage('BaiduDownSearch', params);
  }
}
