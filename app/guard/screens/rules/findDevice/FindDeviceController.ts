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
      .on('onTextRemind', this.sendSoon)
      .on('onTips', () => DApplication.showToast('请先关闭后再修改内容！'))
      .on('onReloadPress', this.rules.reload);
    this.rules.reload();
  }

  override canLeave(): boolean | Promise<boolean> {
    this.sending?.remove();
    return this.viewPage?.draft === undefined || this.askAboutDraft();
  }

  private async askAboutDraft(): Promise<boolean> {
    const isGivenUp = await askToLeave(this);
    if (!isGivenUp) this.sendSoon();
    return isGivenUp;
  }

  /** The press that has ended the writing comes first: it may lock the device, or leave. */
  private readonly sendSoon = (): void => {
    this.sending?.remove();
    this.sending = this.startTimer(() => void this.sendDraft(), PRESS_MS);
  };

  /** Answers whether the device has what the parent has written. */
  private async sendDraft(): Promise<boolean> {
    const lockTipInfo = this.viewPage?.draft;
    return lockTipInfo === undefined || this.change({ lockTipInfo });
  }

  /** A device is never locked without the message that the parent has written for the finder. */
  private async lock(lockTip: boolean): Promise<void> {
    this.sending?.remove();
    if (await this.sendDraft()) await this.change({ lockTip });
  }

  private change(change: GuardChange): Promise<boolean> {
    return this.rules.change(() => GuardApi.postParentGuardConfig(change));
  }
}
