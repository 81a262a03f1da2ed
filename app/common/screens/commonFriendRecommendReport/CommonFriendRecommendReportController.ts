/*
 * Loads the records of earned rewards and passes them to the view, which reports back when it
 * wants a reload. The button at the right of the navigation bar opens the rules as a web page.
 */
import { BaseController, DJumpManager, JumpConsts, LoadedValue } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { FriendRecommendApi, type ShareReward } from '../../api/FriendRecommendApi';
import { CommonFriendRecommendReportView } from './CommonFriendRecommendReportView';

/** What recommending the app to friends has earned so far. */
export class CommonFriendRecommendReportController extends BaseController<object, CommonFriendRecommendReportView> {
  private readonly records = new LoadedValue<ShareReward[]>(this, {
    // An answer without `records` counts as an empty list, which the view shows as having no
    // records.
    load: async () => (await FriendRecommendApi.getShareReport()).records ?? [],
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(CommonFriendRecommendReportView);
    page.on('onReloadPress', this.records.reload);
    // Started last, when `viewPage` and the reload event are in place.
    this.records.load();
  }

  @TrackDecorators.clickTrack()
  override navRightButtonPress(): void {
    const params = { title: '记录规则', linkUrl: JumpConsts.RECOMMAND_FRIEND_URL };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }
}
