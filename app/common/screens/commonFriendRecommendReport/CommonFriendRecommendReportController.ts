import { BaseController, DJumpManager, type Failure, JumpConsts } from '@/framework';
import { TrackDecorators } from '@/framework/tracking/TrackDecorators';
import { FriendRecommendApi } from '../../api/FriendRecommendApi';
import { CommonFriendRecommendReportView } from './CommonFriendRecommendReportView';

/** What recommending the app to friends has earned so far. */
export class CommonFriendRecommendReportController extends BaseController {
  private page: CommonFriendRecommendReportView | undefined;

  override async controllerMount(): Promise<void> {
    this.page = await this.initPageView(CommonFriendRecommendReportView);
    this.page.on('onReloadPress', () => void this.loadRecords());
    await this.loadRecords();
  }

  private async loadRecords(): Promise<void> {
    try {
      const { records } = await FriendRecommendApi.getShareReport();
      if (this.controllerIsActive) this.page?.refreshDataSource(records ?? []);
    } catch (failure) {
      if (!this.controllerIsActive) return;
      this.showErrorToast(failure as Failure);
      this.page?.showFailure();
    }
  }

  @TrackDecorators.clickTrack()
  override navRightButtonPress(): void {
    const params = { title: '记录规则', linkUrl: JumpConsts.RECOMMAND_FRIEND_URL };
    void DJumpManager.doJump({ code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params }, this);
  }
}
