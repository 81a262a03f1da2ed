import { BaseController, DJumpManager, type Failure, JumpConsts, LatestCall } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { FriendRecommendApi } from '../../api/FriendRecommendApi';
import { CommonFriendRecommendReportView } from './CommonFriendRecommendReportView';

/** What recommending the app to friends has earned so far. */
export class CommonFriendRecommendReportController extends BaseController<object, CommonFriendRecommendReportView> {
  private readonly recordsCall = new LatestCall(this);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(CommonFriendRecommendReportView);
    page.on('onReloadPress', () => void this.loadRecords());
    await this.loadRecords();
  }

  private async loadRecords(): Promise<void> {
    try {
      const answer = await this.recordsCall.run(() => FriendRecommendApi.getShareReport());
      if (answer) this.viewPage?.refreshDataSource(answer.records ?? []);
    } catch (failure) {
      this.showErrorToast(failure as Failure);
      this.viewPage?.showFailure();
    }
  }

  @TrackDecorators.clickTrack()
  override navRightButtonPress(): void {
    const params = { title: '记录规则', linkUrl: JumpConsts.RECOMMAND_FRIEND_URL };
    void DJumpManager.doJump({ code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params }, this);
  }
}
