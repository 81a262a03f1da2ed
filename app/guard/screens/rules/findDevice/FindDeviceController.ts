import { BaseController, DApplication } from '@/framework';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { GuardApi } from '../../../api/GuardApi';
import type { GuardChange } from '../../../records/ParentGuardConfig';
import { GuardRules } from '../../../rules/GuardRules';
import { FindDeviceView } from './FindDeviceView';

/** For a device that is lost: it shows the finder a message, and makes itself heard. */
export class FindDeviceController extends BaseController {
  private page: FindDeviceView | undefined;
  private readonly rules = new GuardRules(this, (loaded) => this.page?.reloadData(loaded));

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(FindDeviceView);
    this.page = page;
    page
      .on('onlockTipSwitch', (lockTip) => void this.change({ lockTip }))
      .on('ondeviceWarningSwitch', (deviceWarning) => void this.change({ deviceWarning }))
      .on('onTextRemind', (lockTipInfo) => void this.writeMessage(lockTipInfo))
      .on('onTips', () => DApplication.showToast('请先关闭后再修改内容！'))
      .on('onReloadPress', this.rules.reload);
    this.rules.reload();
  }

  override canLeave(): boolean | Promise<boolean> {
    const { value } = this.rules;
    return !value || value.lockTipInfo === this.page?.state.lockTipInfo || askToLeave(this);
  }

  /** A message that was not taken stays in the field, to be sent again. */
  private async writeMessage(lockTipInfo: string): Promise<void> {
    if (!(await this.change({ lockTipInfo }))) this.page?.setState({ lockTipInfo });
  }

  private change(change: GuardChange): Promise<boolean> {
    return this.rules.change(() => GuardApi.postParentGuardConfig(change));
  }
}
