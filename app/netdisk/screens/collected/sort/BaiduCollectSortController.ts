import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { CollectedFoldersController } from '@/domain/netDisk/CollectedFoldersController';
import { confirm } from '@/widgets/flows/confirm';
import { requireDevice } from '../../../flows/pushFiles';
import type { CollectSortParams } from '../../../params';
import { BaiduCollectSortView } from './BaiduCollectSortView';

/** Puts what the parents have collected into another order, and takes some of it out. */
export class BaiduCollectSortController extends CollectedFoldersController<CollectSortParams> {
  protected readonly calls = BaiduApi;

  override async controllerMount(): Promise<void> {
    this.start(await this.initPageView(BaiduCollectSortView, { title: '排序' }));
  }

  /** The device has to take part in it. */
  override navRightButtonPress(): void {
    void requireDevice().then((isOnline) => isOnline && super.navRightButtonPress());
  }

  /** Leaves, as the phone's key does. */
  override navLeftButtonPress(): void {
    this.handlewareBackPress();
  }

  protected override async askToLeave(): Promise<boolean> {
    return (await confirm(this, '确认取消编辑收藏吗?', { title: '收藏' })) === true;
  }

  protected override onSaved(): void {
    this.emitCallbackListener('refreshCallback', {});
  }
}
