import { BaseController, DApplication } from '@/framework';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import { CallsInOrder } from '../../flows/CallsInOrder';
import type { UseTime } from '../../records/FamilySettings';
import { AccountAntiFatigueView, type FatigueRequest } from './AccountAntiFatigueView';

const USUAL_USE = 30;
const USUAL_REST = 10;
const LENGTHS = [10, 20, 30, 40, 50, 60].map((minutes) => ({ value: String(minutes), label: `${minutes}分钟` }));

/** After each stretch of use the device lets the child rest. */
export class AccountAntiFatigueController extends BaseController {
  private page: AccountAntiFatigueView | undefined;
  private readonly calls = new CallsInOrder(this);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountAntiFatigueView);
    this.page = page;
    page
      .on('showTimeDialog', (request) => this.showDialog(request))
      .on('onReloadPress', () => void this.getParentsTime());
    void this.getParentsTime();
  }

  async getParentsTime(): Promise<void> {
    this.page?.showLoading(true);
    const isLoaded = await this.calls.run(async () => {
      const { data } = await AccountApi.getFamilyParentsTime();
      this.page?.setUseTimeStart({ useTime: data?.useTime });
    });
    this.page?.showLoading(false, !isLoaded);
  }

  showDialog({ finaValue, duration, lockDuration, finaDuration }: FatigueRequest): void {
    if (!finaValue || duration !== undefined) {
      void this.onSwitchChange({ duration, lockDuration, enable: finaValue });
      return;
    }
    UIKit.showNumberPicker(this, {
      isAntiFatigue: true,
      data: [LENGTHS, LENGTHS],
      initValue: [String(finaDuration || USUAL_USE), String(lockDuration || USUAL_REST)],
      onOk: ([use, rest]) =>
        void this.onSwitchChange({ duration: Number(use), lockDuration: Number(rest), enable: true }),
    });
  }

  private async onSwitchChange(useTime: Partial<UseTime>): Promise<void> {
    await this.calls.runWithWait(async () => {
      const { data } = await AccountApi.updateFamily({ useTime });
      this.page?.setUseTimeStart({ useTime: data?.useTime });
      DApplication.showToast('修改成功');
    });
  }
}
