import { GuardRules } from '@/domain/parentRules/GuardRules';
import type { GuardChange } from '@/domain/parentRules/ParentGuardConfig';
import { BaseController, DApplication } from '@/framework';
import type { Subscription } from '@/framework/host';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { GuardApi } from '../../../api/GuardApi';
import { FindDeviceView } from './FindDeviceView';

/** The longest that a press takes. */
const PRESS_MS = 300;

/** For a device that is lost: it shows the finder a message, and makes itself heard. */
export class FindDeviceController extends BaseController<object, FindDeviceView> {
  private sending: Subscription | undefined;
  private readonly rules = new GuardRules(this, (loaded) => this.viewPage?.reloadData(loaded));

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(FindDeviceView);
    page
      .on('onlockTipSwitch', (lockTip) => void this.lock(lockTip))
      .on('ondeviceWarningSwitch', (deviceWarning) => void this.change({ deviceWarning }))
      .on('onTextRemind', (message) => this.sendSoon(message))
      .on('onTips', () => DApplication.showToast('请先关闭后再修改内容！'))
      .on('onReloadPress', this.rules.reload);
    this.rules.reload();
  }

  override canLeave(): boolean | Promise<boolean> {
    this.sending?.remove();
    return this.viewPage?.draft === undefined || askToLeave(this);
  }

  /** The press that has ended the writing comes first: it may lock the device, or leave. */
  private sendSoon(message: string): void {
    this.sending?.remove();
    this.sending = this.startTimer(() => void this.change({ lockTipInfo: message }), PRESS_MS);
  }

  /** A device is never locked without the message that the parent has written for the finder. */
  private async lock(lockTip: boolean): Promise<void> {
    this.sending?.remove();
    const lockTipInfo = this.viewPage?.draft;
    if (lockTipInfo === undefined || (await this.change({ lockTipInfo }))) await this.change({ lockTip });
  }

  private change(change: GuardChange): Promise<boolean> {
    return this.rules.change(() => GuardApi.postParentGuardConfig(change));
  }
}
