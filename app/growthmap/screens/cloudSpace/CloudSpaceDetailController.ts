/*
 * Loads the changes of the family's cloud space page by page and hands them to the view, which
 * asks for more or for a fresh start through events. Apart from the list, it shows a hint about
 * the help button once, governed by a stored flag, and opens the help page from the right button
 * of the navigation bar.
 */
import { BaseController, DJumpManager, JumpConsts } from '@/framework';
import { CommonModel } from '@/framework/storage/CommonModel';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { PagedList } from '@/widgets/lists/PagedList';
import { GrowthMapApi } from '../../api/GrowthMapApi';
import { CloudSpaceChange } from '../../records/CloudSpaceChange';
import { CloudSpaceDetailView } from './CloudSpaceDetailView';

/** What has brought the family more cloud space. */
export class CloudSpaceDetailController extends BaseController<object, CloudSpaceDetailView> {
  /**
   * Rows come in steps of 20, so the second request starts at offset 20.
   */
  private readonly changes = new PagedList<CloudSpaceChange>(this, {
    load: async (request) => {
      const { datas, count } = (await GrowthMapApi.getCloudSpaceDetail(request)).data ?? {};
      return { rows: CloudSpaceChange.entitysWithArray(datas), total: count };
    },
    show: (paged) => this.viewPage?.reloadListData(paged),
    limit: 20,
  });

  override async controllerMount(): Promise<void> {
    // Only the host opens it, also where it doesn't say so.
    this.MainEntryController = true;
    // Registered before the page is awaited, so that an event during the wait is not missed by the
    // listener.
    this.onceEventListener('dbInitializeComplete', () => this.handleInitalizeComplete());
    const page = await this.initPageView(CloudSpaceDetailView);
    page.on('onLoadMore', this.changes.loadMore).on('onReloadPress', this.changes.reload);
    this.changes.reload();
  }

  /** New users learn where the help is, once. */
  private handleInitalizeComplete(): void {
    // The stored flag is read when the event comes, not when the controller is created.
    if (!this.viewPage || !CommonModel.getFirstCloudSpaceDetail()) return;
    this.viewPage.showGuideView(true);
    // Cleared as soon as the hint is shown, so leaving the page without touching the hint also
    // counts as having seen it.
    CommonModel.setFirstCloudSpaceDetail(false);
  }

  /**
   * The bar's button goes through the decorated method, so the press is tracked.
   */
  override navRightButtonPress(): void {
    this.onNavRightPress();
  }

  @TrackDecorators.clickTrack()
  onNavRightPress(): void {
    // The hint has done its work once the help is opened, and it should not be there when the user
    // comes back.
    this.viewPage?.showGuideView(false);
    const params = { title: '如何增加云盘空间', linkUrl: JumpConsts.CLOUD_SPACE_URL };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }
}
