import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { BaseController, DApplication } from '@/framework';
import { isLost } from '@/framework/http/Failure';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { PagedList } from '@/widgets/lists/PagedList';
import { joinEntrance } from '../../flows/collectFolder';
import { DiskSignIn } from '../../flows/DiskSignIn';
import { downloadFolders } from '../../flows/downloadReplies';
import { listFolders } from '../../flows/listFolders';
import type { TransferParams } from '../../params';
import { BaiduTransferPathView } from './BaiduTransferPathView';
import { Additions, COPYING, type Copying, findCopying } from './Copying';

const ASKS_AFTER_MS = 1000;
const MOST_LOOKS = 5;

/**
 * Copies what others share to the parent's own disk. Each folder that the parent goes down to is a page of its own; all
 * of them lie over the page that the parent came from, and close together.
 */
export class BaiduTransferPathController extends BaseController<TransferParams, BaiduTransferPathView> {
  override containerStyle = { backgroundColor: 'transparent' };
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  /** What the net disk copies here, until it has told how that ended. */
  private task: { copying: Copying; id: Id | undefined } | undefined;
  /** What has come to the folder since it was asked for a copy. */
  private added: Additions | undefined;
  /** Where the copies lie. They aren't made again when only what should follow has failed. */
  private saved: string[] | undefined;

  private readonly folders = new PagedList<BaiduFileEntity>(this, {
    load: async (request) => listFolders((await this.signIn.getAccess()).access_token, this.path, request),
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
    const params = { ...this.signIn.account, ...copied, path, title, transition: 'forVertical' as const };
    this.openPage('BaiduTransferPath', params);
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
      this.saved = await callOnce(this, () => this.copy(), { waitText: COPYING, find: () => this.findCopies() });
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
        await this.waitAMoment();
        DApplication.showWait(copying.text, this);
        const progress = await copying.ask(id);
        if ('saved' in progress) return progress.saved;
        DApplication.showWait(progress.text, this);
      }
    } catch (failure) {
      if (!isLost(failure)) this.task = undefined;
      throw failure;
    } finally {
      DApplication.hideWait(this);
    }
    return undefined;
  }

  private async begin() {
    const account = await this.signIn.get();
    this.added = new Additions(account.access_token, this.path);
    const copying = findCopying({ ...this.getParams(), ...account }, this.added);
    return { copying, id: await copying.begin(this.path) };
  }

  /** For when the answer got lost that names the task: the net disk may copy all the same, which takes it a moment. */
  private async findCopies(): Promise<string[] | undefined> {
    for (let look = 0; look < MOST_LOOKS && this.added && !this.task; look++) {
      await this.waitAMoment();
      const copies = await this.added.find();
      if (copies.length > 0) return copies;
    }
    return undefined;
  }

  private waitAMoment(): Promise<void> {
    return new Promise((resolve) => void this.startTimer(resolve, ASKS_AFTER_MS));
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
    return joinEntrance(this, saved);
  }
}
