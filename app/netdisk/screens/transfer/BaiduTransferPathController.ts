import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { BaseController, DApplication, DJumpManager, type Failure } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { PagedList } from '@/widgets/lists/PagedList';
import { joinEntrance } from '../../flows/collectFolder';
import { DiskSignIn } from '../../flows/DiskSignIn';
import { downloadFolders } from '../../flows/downloadReplies';
import { listFolders } from '../../flows/listFolders';
import type { TransferParams } from '../../params';
import { BaiduTransferPathView } from './BaiduTransferPathView';
import { COPYING, type Copying, findCopying } from './Copying';

const ASKS_AFTER_MS = 1000;

/**
 * Copies what others share to the parent's own disk. Each folder that the parent goes down to is a page of its own; all
 * of them lie over the page that the parent came from, and close together.
 */
export class BaiduTransferPathController extends BaseController<TransferParams, BaiduTransferPathView> {
  override containerStyle = { backgroundColor: 'transparent' };
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  /** What the net disk copies here, until it has told how that ended. */
  private task: { copying: Copying; id: Id | undefined } | undefined;
  /** Where the copies lie. They aren't made again when only what should follow has failed. */
  private saved: string[] | undefined;

  private readonly folders = new PagedList<BaiduFileEntity>(this, {
    load: async (request) => listFolders((await this.signIn.get()).access_token, this.path, request),
    show: (paged) => this.viewPage?.reloadData(paged),
    limit: 50,
  });

  private get path(): string {
    return this.getParams().path || '/';
  }

  override async controllerMount({ title }: TransferParams): Promise<void> {
    const page = await this.initPageView(BaiduTransferPathView, { title });
    page
      .on('handlePressItem', (folder) => this.open(folder))
      .on('onLoadMore', this.folders.loadMore)
      .on('onReloadPress', this.folders.reload)
      .on('onSave', () => void this.save())
      .on('onBack', () => this.dissmissViewController())
      .on('onClose', () => this.closeAll());
    this.folders.reload();
  }

  private open({ path, server_filename: title }: BaiduFileEntity): void {
    const { transferType, operateType, sLinkParam, groupShare, pathName } = this.getParams();
    const copied = { transferType, operateType, sLinkParam, groupShare, pathName };
    const params = { ...this.signIn.account, ...copied, path, title, transition: 'forVertical' };
    void DJumpManager.doJump({ code: 'BaiduTransferPath', params }, this);
  }

  private closeAll(): void {
    if (!this.controllerIsActive) return;
    const { navigation, route } = this.props;
    const { routes } = navigation.getState();
    const opener = routes.findLastIndex(({ name }) => name !== route.name);
    this.closeFrom(routes[opener + 1]!.key);
  }

  /** 保存到此 */
  private async save(): Promise<void> {
    if (!this.saved) {
      this.saved = await callOnce(this, () => this.copy(), { waitText: COPYING });
      if (!this.saved) return;
      DApplication.showToast('转存成功');
    }
    if (await this.follow(this.saved)) this.closeAll();
  }

  /**
   * Asks once a second until the net disk is done, and never while an answer is on its way. When one gets lost, the next
   * press goes on asking.
   */
  private async copy(): Promise<string[] | undefined> {
    this.task ??= await this.begin();
    const { copying, id } = this.task;
    try {
      while (this.controllerIsActive) {
        await new Promise<void>((resolve) => void this.startTimer(resolve, ASKS_AFTER_MS));
        DApplication.showWait(copying.text, this);
        const progress = await copying.ask(id);
        if ('saved' in progress) return progress.saved;
        DApplication.showWait(progress.text, this);
      }
    } catch (failure) {
      if ((failure as Failure).code !== undefined) this.task = undefined;
      throw failure;
    } finally {
      DApplication.hideWait(this);
    }
    return undefined;
  }

  private async begin() {
    const copying = findCopying({ ...this.getParams(), ...(await this.signIn.get()) });
    return { copying, id: await copying.begin(this.path) };
  }

  /** What the parent wanted the copies for. Answers whether all is done. */
  private async follow(saved: string[]): Promise<boolean> {
    const { operateType } = this.getParams();
    if (operateType !== 'collect' && operateType !== 'down') return true;
    if (saved.length === 0) {
      DApplication.showToast(operateType === 'down' ? '下载失败' : '收藏失败');
      return false;
    }
    if (operateType === 'down') {
      downloadFolders(this, saved, await this.signIn.getUk());
      return true;
    }
    const join = async () => {
      await joinEntrance(saved);
      return true;
    };
    if (!(await callOnce(this, join, { waitText: '正在收藏' }))) return false;
    DApplication.showToast('收藏成功');
    return true;
  }
}
