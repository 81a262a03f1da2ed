/*
 * Leads download, collect and copy down one path: the parent is asked, the subclass says what is
 * to be copied, and the transfer page opens with that and with the goal. Nothing is copied here;
 * the page learns from `operateType` what the copy is for.
 */
import type { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { type BaseController, DJumpManager } from '@/framework';
import { confirm } from '@/widgets/flows/confirm';
import type { TransferGoal, TransferParams } from '../params';
import { FolderSource } from './FolderSource';

export type Copied = Omit<TransferParams, 'operateType'>;

/** A folder of somebody else: the device keeps and shows only what has been copied to the parent's own disk. */
export abstract class SharedFolder extends FolderSource {
  /** What is copied. */
  protected abstract transferOf(files: readonly BaiduFileEntity[], goal: TransferGoal): Copied | Promise<Copied>;

  async download(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void> {
    if (!(await this.canDownload(page, files))) return;
    await this.transfer(page, files, 'down', '转存下载', `确认转存并下载${this.name}至设备吗？`);
  }

  async collect(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void> {
    await this.transfer(page, files, 'collect', '转存收藏', `确认转存${this.name}至我的百度网盘并收藏吗?`);
  }

  /** 转存 */
  async copy(page: BaseController, files: readonly BaiduFileEntity[]): Promise<void> {
    await this.transfer(page, files, 'dump', '转存', `确认转存${this.name}至我的百度网盘吗？`);
  }

  private async transfer(
    page: BaseController,
    files: readonly BaiduFileEntity[],
    operateType: TransferGoal,
    title: string,
    question: string,
  ): Promise<void> {
    if (!(await confirm(page, question, { title }))) return;
    // `transferOf` may have to ask the server, so it runs only after the parent has agreed. The
    // async wrapper turns an error thrown at once into a rejection, like that of a failed request.
    const copied = await page.callWithWait(async () => this.transferOf(files, operateType));
    if (!copied) return;
    // The order matters: `copied` may replace the path '/', but nothing from the account or the
    // subclass can replace `operateType`.
    const params = { ...this.account, path: '/', ...copied, operateType, transition: 'forVertical' as const };
    await DJumpManager.doJump({ code: 'BaiduTransferPath', params }, page);
  }
}
