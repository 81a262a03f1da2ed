/*
 * Guards a device upgrade with a notice the parent must read and accept. The type in the page's
 * parameters selects the notice, and once its link is there the countdown starts and is mirrored
 * in the view. Agreeing is sent to the server, and a positive answer opens the guide article that
 * came with the notice.
 */
import { BaseController, DJumpManager, LoadedValue } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { AccountApi } from '../../api/AccountApi';
import { AccountUpgradeDeviceProtocolView, SECONDS_TO_READ } from './AccountUpgradeDeviceProtocolView';

interface UpgradeProtocolParams {
  /** The kind of upgrade. */
  type?: string;
  title?: string;
}

interface UpgradeNotice {
  riskArticleLink?: string;
  guideArticleLink?: string;
}

const SECOND = 1000;

/** Stands before an upgrade: the parent reads what it changes and agrees to it. */
export class AccountUpgradeDeviceProtocolController extends BaseController<
  UpgradeProtocolParams,
  AccountUpgradeDeviceProtocolView
> {
  override readonly whenSwitched = 'close';
  private readSeconds = SECONDS_TO_READ;
  private readonly notice = new LoadedValue<UpgradeNotice>(this, {
    load: async () => (await AccountApi.getUpgradeProtocol(this.type)).data ?? {},
    show: ({ value, status }) => {
      const url = value?.riskArticleLink ?? '';
      // An answer without a link counts as failed too, since there would be nothing to read and no
      // way to agree.
      this.viewPage?.reloadData({ url, hasFailed: url === '' && status !== 'loading' });
      // Still being at the full count means the countdown hasn't begun. The first tick lowers it
      // at once, so a later reload can't start a second timer beside the first.
      if (url && this.readSeconds === SECONDS_TO_READ) this.readTimer();
    },
  });

  private get type(): string {
    return this.getParams().type ?? '';
  }

  override async controllerMount(params: UpgradeProtocolParams): Promise<void> {
    const page = await this.initPageView(AccountUpgradeDeviceProtocolView, params);
    page.on('onPressOK', () => void this.onPressOk()).on('onReloadPress', this.notice.reload);
    this.notice.load();
  }

  /**
   * Goes from 10 to 9 on the first call, then books itself again after a second. The call that
   * finds 0 ends the chain without booking another.
   */
  private readTimer(): void {
    if (this.readSeconds <= 0) return;
    this.readSeconds -= 1;
    this.viewPage?.reloadData({ readSeconds: this.readSeconds });
    this.startTimer(() => this.readTimer(), SECOND);
  }

  async onPressOk(): Promise<void> {
    const answer = await callOnce(this, () => AccountApi.postAgreeUpgradeProtocol(this.type));
    // The page may have been left while the request ran, and the guide must not open over
    // something else. No data in the answer means no guide.
    if (answer?.data && this.controllerIsActive) this.openGuide();
  }

  private openGuide(): void {
    const params = { linkUrl: this.notice.value?.guideArticleLink ?? '' };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }
}
