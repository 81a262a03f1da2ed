/*
 * Keeps a list of points that can be narrowed by tags, and passes each change of it on to the page
 * view. Pressing a point opens its web page, and the right bar button opens a menu that leads to
 * adding or managing points. Both of those pages get the same callback, through which their
 * changes come back here.
 */
import { BaseController, DJumpManager, type RefreshesOpener } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import type { Id } from '@/framework/records/Id';
import { getKnowledgePointAddress } from '@/framework/utils/addresses';
import { readPage } from '../../../records/readPage';
import { KnowledgeApi } from '../../api/KnowledgeApi';
import { TaggedList } from '../../flows/TaggedList';
import { KnowledgePointEntity } from '../../records/KnowledgePointEntity';
import { KnowledgeListView } from './KnowledgeListView';
import { showManageMenu } from './ManageMenu';

interface KnowledgeListParams extends RefreshesOpener {
  code?: string;
  /** Of the category. */
  name?: string;
}

/** What the child finds hard. */
export class KnowledgeListController extends BaseController<KnowledgeListParams, KnowledgeListView> {
  private readonly points = new TaggedList<KnowledgePointEntity>(this, {
    loadTags: KnowledgeApi.getKnowledgeTag,
    // Pages are asked for 40 at a time, and the filter holds the chosen tags.
    load: async (filter, { offset, limit }) =>
      readPage(KnowledgePointEntity, await KnowledgeApi.postKnowledgeMemoryList(offset, limit, filter)),
    limit: 40,
    show: (shown) => this.viewPage?.reloadData(shown),
  });

  override async controllerMount({ name = '' }: KnowledgeListParams): Promise<void> {
    const page = await this.initPageView(KnowledgeListView, { name });
    page
      .on('onReloadTags', this.points.reload)
      .on('onReloadPress', this.points.rows.reload)
      .on('onQueryTagData', this.points.choose)
      .on('handleOnLoadMore', this.points.rows.loadMore)
      .on('onPressItem', ({ uid }) => void this.openPoint(uid));
    this.points.reload();
  }

  override navRightButtonPress(): void {
    const refreshCallback = (): void => {
      // This page passes the news on to its own opener before it refreshes its rows, so that both
      // levels are brought up to date.
      this.emitCallbackListener('refreshCallback', {});
      this.points.rows.refresh();
    };
    showManageMenu(this, (type) => {
      // The menu gives no type for its first row, and that alone leads to the page for adding; any
      // type goes along to the manage page.
      if (type) this.openPage('KnowledgeDifficultiesManage', { type, refreshCallback });
      else this.openPage('KnowledgeAddToLib', { refreshCallback });
    });
  }

  private async openPoint(uid: Id): Promise<void> {
    // The address depends on whether the host runs as a demo, which has to be awaited before the
    // jump.
    const linkUrl = getKnowledgePointAddress(uid, await VLKNativePlugin.isDemo());
    const code = DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE;
    await DJumpManager.doJump({ code, params: { title: '', linkUrl } }, this);
  }
}
