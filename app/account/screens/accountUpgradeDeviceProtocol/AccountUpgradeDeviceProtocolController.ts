import { BaseController, DJumpManager } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { AccountApi } from '../../api/AccountApi';
import { AccountUpgradeDeviceProtocolView, SECONDS_TO_READ } from './AccountUpgradeDeviceProtocolView';

interface UpgradeProtocolParams {
  /** The kind of upgrade. */
  type?: string;
  title?: string;
}

const SECOND = 1000;

/** Stands before an upgrade: the parent reads what it changes and agrees to it. */
export class AccountUpgradeDeviceProtocolController extends BaseController<
  UpgradeProtocolParams,
  AccountUpgradeDeviceProtocolView
> {
  private type = '';
  private guideArticleLink = '';
  private readSeconds = SECONDS_TO_READ;

  override async controllerMount(params: UpgradeProtocolParams): Promise<void> {
    this.type = params.type ?? '';
    const page = await this.initPageView(AccountUpgradeDeviceProtocolView, params);
    page.on('onPressOK', () => void this.onPressOk()).on('onReloadPress', () => void this.initPage());
    void this.initPage();
  }

  private async initPage(): Promise<void> {
    try {
      const { data } = await AccountApi.getUpgradeProtocol(this.type);
      if (!this.controllerIsActive) return;
      this.guideArticleLink = data?.guideArticleLink ?? '';
      const url = data?.riskArticleLink ?? '';
      this.viewPage?.reloadData({ url, hasFailed: url === '' });
      if (url) this.readTimer();
    } catch (failure) {
      Logger.info('The notice on the upgrade is missing.', failure);
      if (this.controllerIsActive) this.viewPage?.reloadData({ hasFailed: true });
    }
  }

  private readTimer(): void {
    if (this.readSeconds <= 0) return;
    this.readSeconds -= 1;
    this.viewPage?.reloadData({ readSeconds: this.readSeconds });
    this.startTimer(() => this.readTimer(), SECOND);
  }

  async onPressOk(): Promise<void> {
    const answer = await callOnce(this, () => AccountApi.postAgreeUpgradeProtocol(this.type));
    if (answer?.data && this.controllerIsActive) this.openGuide();
  }

  private openGuide(): void {
    const params = { linkUrl: this.guideArticleLink };
    this.openPage(DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params);
  }
}
