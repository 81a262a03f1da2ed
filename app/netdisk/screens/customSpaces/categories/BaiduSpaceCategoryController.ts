/*
 * Loads a space's top categories page by page and leads on to one of them, to a search or to the
 * deletion of the space. Each request waits for sign-in, and its rows reach the view through
 * reloadData. The pages opened from here take account, share and picking flags from one getter.
 */
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { SpaceCategory } from '@/domain/netDisk/records/customSpace';
import { BaseController } from '@/framework';
import { PagedList } from '@/widgets/lists/PagedList';
import { DiskSignIn } from '../../../flows/DiskSignIn';
import { askToDeleteSpace } from '../../../flows/deleteSpace';
import type { SpaceCategoryParams } from '../../../params';
import { PickTarget } from '../../../records/PickTarget';
import { shareOf } from '../../../records/shareOf';
import { BaiduSpaceCategoryView } from './BaiduSpaceCategoryView';

/** How the maker has arranged a space: its top categories. */
export class BaiduSpaceCategoryController extends BaseController<SpaceCategoryParams, BaiduSpaceCategoryView> {
  private readonly signIn = new DiskSignIn(this, { returnTo: () => ({ code: 'BaiduNetHome' }) });
  private readonly categories = new PagedList<SpaceCategory>(this, {
    load: async (paging) => {
      const { spaceId = '' } = this.getParams();
      // paging is spread last, so its offset and limit decide which rows are asked for.
      const query = { ...(await this.signIn.get()), level: 'ROOT', ...paging } as const;
      const { data } = await BaiduApi.getBaiduSpaceCategories(spaceId, query);
      return { rows: SpaceCategory.entitysWithArray(data?.datas), total: data?.count };
    },
    show: (paged) => this.viewPage?.reloadData(paged),
    limit: 100,
  });

  override async controllerMount({ name = '', isCreated, fsid, isFromCollect }: SpaceCategoryParams): Promise<void> {
    // With isCreated true and no fsid the button appears; an fsid such as 230003, or coming from
    // the collected items, takes it away.
    const canDelete = Boolean(isCreated) && !fsid && !isFromCollect;
    const page = await this.initPageView(BaiduSpaceCategoryView, { name, canDelete });
    page
      .on('handlePressItem', (category) => this.open(category))
      .on('onSearchFile', () => this.openSearch())
      .on('onLoadMore', this.categories.loadMore)
      .on('onReloadPress', this.categories.reload);
    // Starts only when the page exists and its events are bound, so that the first rows have
    // somewhere to go.
    this.categories.reload();
  }

  /**
   * A getter and not a field, because the account may be unknown until the first load has signed
   * in.
   */
  private get handedOn() {
    const params = this.getParams();
    return { ...this.signIn.account, ...shareOf(params), ...new PickTarget(params).flags };
  }

  /**
   * The uid of the category goes on as parentId, by which the next page asks for the second
   * categories beneath it.
   */
  private open({ uid: parentId, name, path: dir, fsId: fsid }: SpaceCategory): void {
    const params = { ...this.handedOn, parentId, name, dir, fsid };
    this.openPage('BaiduSpaceCategoryDetail', params);
  }

  private openSearch(): void {
    const { dir } = this.getParams();
    this.openPage('BaiduSpaceCategorySearch', { ...this.handedOn, dir });
  }

  /** 删除 */
  override navRightButtonPress(): void {
    void askToDeleteSpace(this, this.signIn, this.getParams().uid);
  }
}
