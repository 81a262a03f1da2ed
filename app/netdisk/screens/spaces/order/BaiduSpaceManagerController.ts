import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { SavedSpace } from '@/domain/netDisk/records/SavedSpace';
import { BaseController, DApplication, type Loaded, LoadedValue } from '@/framework';
import { isLost } from '@/framework/http/Failure';
import { sortEntries } from '@/framework/loading/entries';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { listSpaces } from '../../../flows/listSpaces';
import type { SpaceOrderParams } from '../../../params';
import { BaiduSpaceManagerView } from './BaiduSpaceManagerView';

/** The order of the saved spaces, as the home page and the device show them. */
export class BaiduSpaceManagerController extends BaseController<SpaceOrderParams, BaiduSpaceManagerView> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  /** As they were dragged. */
  private order: SavedSpace[] | undefined;
  private readonly spaces = new LoadedValue<SavedSpace[]>(this, {
    load: async () => listSpaces(await this.signIn.getUk()),
    show: (loaded) => this.show(loaded),
  });

  override async controllerMount({ list }: SpaceOrderParams): Promise<void> {
    const page = await this.initPageView(BaiduSpaceManagerView);
    page.on('onReloadPress', this.spaces.reload).on('onSorted', (order) => {
      this.order = order;
      this.show({ value: order, status: 'ready' });
    });
    // The opener may not have loaded them.
    if (list?.length) this.spaces.take(SavedSpace.entitysWithArray(list));
    else this.spaces.load();
  }

  private show({ value, status }: Loaded<SavedSpace[]>): void {
    this.viewPage?.reloadData({ value: value && this.sort(value), status });
  }

  /** Spaces that have come meanwhile stand at the end. */
  private sort(spaces: SavedSpace[]): SavedSpace[] {
    return sortEntries(spaces, this.order ?? [], ({ uid }) => String(uid));
  }

  override canLeave(): boolean | Promise<boolean> {
    const { value: spaces = [] } = this.spaces;
    const isMoved = this.sort(spaces).some((space, place) => space !== spaces[place]);
    return !isMoved || askToLeave(this);
  }

  /** 完成: the device may show them in an order of its own, so one is also saved when nothing was moved. */
  override navRightButtonPress(): void {
    void this.save();
  }

  private async save(): Promise<void> {
    const isSaved = await callOnce(this, () => this.spaces.change((newest) => this.write(this.sort(newest))));
    if (!isSaved) return;
    DApplication.showToast('保存成功');
    this.emitCallbackListener('refreshCallback', {});
    this.dissmissViewController();
  }

  private async write(spaces: SavedSpace[]): Promise<SavedSpace[]> {
    const uk = await this.signIn.getUk();
    const order = { uids: spaces.map(({ uid }) => uid) };
    await this.inItsName(() => BaiduApi.postBaiduSpaceSort(uk, order)).catch((failure: unknown) => {
      throw isLost(failure) ? failure : { msg: '保存失败' };
    });
    return spaces;
  }
}
