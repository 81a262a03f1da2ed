import type { UseTime } from '@/domain/parentRules/FamilySettings';
import { FamilySettingsValue } from '@/domain/parentRules/FamilySettingsValue';
import { BaseController, DApplication } from '@/framework';
import { UIKit } from '@/widgets/UIKit';
import { AccountAntiFatigueView, type FatigueRequest } from './AccountAntiFatigueView';

const USUAL_USE = 30;
const USUAL_REST = 10;
const LENGTHS = [10, 20, 30, 40, 50, 60].map((minutes) => ({ value: String(minutes), label: `${minutes}分钟` }));

/** After each stretch of use the device lets the child rest. */
export class AccountAntiFatigueController extends BaseController<object, AccountAntiFatigueView> {
  private readonly familySettings = new FamilySettingsValue(this, ({ value, status }) => {
    this.viewPage?.setUseTimeStart({ useTime: value?.useTime });
    this.viewPage?.showLoading(status === 'loading', status === 'failed');
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountAntiFatigueView);
    page.on('showTimeDialog', (request) => this.showDialog(request)).on('onReloadPress', this.familySettings.reload);
    this.familySettings.load();
  }

  showDialog({ finaValue, duration, lockDuration, finaDuration }: FatigueRequest): void {
    if (!finaValue || duration !== undefined) {
      // The other parent may have set other lengths since.
      void this.onSwitchChange((stored) => ({
        duration: stored?.duration,
        lockDuration: stored?.lockDuration,
        enable: finaValue,
      }));
      return;
    }
    UIKit.showNumberPicker(this, {
      isAntiFatigue: true,
      data: [LENGTHS, LENGTHS],
      initValue: [String(finaDuration || USUAL_USE), String(lockDuration || USUAL_REST)],
      onOk: ([use, rest]) =>
        void this.onSwitchChange(() => ({ duration: Number(use), lockDuration: Number(rest), enable: true })),
    });
  }

  private async onSwitchChange(change: (stored?: UseTime | null) => Partial<UseTime>): Promise<void> {
    const isWritten = await this.familySettings.update(({ useTime }) => ({ useTime: change(useTime) }));
    if (isWritten) DApplication.showToast('修改成功');
  }
}
