import { BaseController, type Failure, LatestCall, Utils } from '@/framework';
import { DataPlanApi } from '../DataPlanApi';
import { DataPlanEntity } from '../DataPlanEntity';
import { ACTIVATED, FlowNewActivateManageView } from './FlowNewActivateManageView';

const ASKS_EVERY_MS = 5000;
const RUNNING_TEXTS = ['', '正在导入设备', '正在重启设备', '正在连接设备', '正在下发码号'];

/** How far the card in the device is activated. It goes on by itself. */
export class FlowNewActivateManageController extends BaseController<object, FlowNewActivateManageView> {
  private readonly statusCall = new LatestCall(this);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(FlowNewActivateManageView);
    page
      .on('onBackPress', () => this.dissmissViewController())
      .on('onPressLookOverFlow', () => void this.popToViewController('FlowManage', true));
    await this.follow();
  }

  /** Asks again until the card is active and its plan is known. Of failures in a row only the first is said. */
  private async follow(hasFailed = false): Promise<void> {
    let state = 0;
    let fails = false;
    try {
      const answer = await this.statusCall.run(() => DataPlanApi.getFlowActivateStatus());
      if (!answer) return;
      state = answer.data.state ?? 0;
      this.viewPage?.reloadSelectData({
        selectItem: state,
        isFail: false,
        selectTitleText: RUNNING_TEXTS[state] ?? '',
      });
      if (state === ACTIVATED) return await this.showEnd();
    } catch (error) {
      fails = true;
      if (!hasFailed) this.showErrorToast(error as Failure);
    }
    this.startTimer(() => void this.follow(fails), ASKS_EVERY_MS);
  }

  private async showEnd(): Promise<void> {
    const { endDate } = DataPlanEntity.entityWithObject((await DataPlanApi.getDataPlanDeviceInfo()).data);
    const expiredDate = typeof endDate === 'number' ? Utils.formatDateString(endDate, 'yyyy-mm-dd') : endDate;
    this.viewPage?.reloadSelectData({ expiredDate });
  }
}
