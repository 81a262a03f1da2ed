import { BaseController, DApplication } from '@/framework';
import { AccountApi } from '../../api/AccountApi';
import { CallsInOrder } from '../../flows/CallsInOrder';
import { FamilySettings, type FamilySettingsChange } from '../../records/FamilySettings';
import { AccountFunctionManagementView } from './AccountFunctionManagementView';

/** Which functions the device has, and what it shares with the family. */
export class AccountFunctionManagementController extends BaseController {
  private page: AccountFunctionManagementView | undefined;
  private readonly calls = new CallsInOrder(this);

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountFunctionManagementView);
    this.page = page;
    page
      .on('onSwitchChange', (change) => void this.onSwitchChange(change))
      .on('onReloadPress', () => void this.getParentsTime());
    void this.getParentsTime();
  }

  async getParentsTime(): Promise<void> {
    this.page?.showLoading(true);
    const isLoaded = await this.calls.run(async () => this.take((await AccountApi.getFamilyParentsTime()).data));
    if (!isLoaded) this.page?.reloadData({ isOutdated: true });
    this.page?.showLoading(false);
  }

  private take(record: object | null): void {
    const { enableVoice, enableSearch, albumRecommend, shareRsc } = FamilySettings.entityWithObject(record);
    this.page?.reloadData({ enableVoice, enableSearch, albumRecommend, shareRsc, isOutdated: false });
  }

  async onSwitchChange(change: FamilySettingsChange): Promise<void> {
    const isWritten = await this.calls.runWithWait(async () => {
      this.take((await AccountApi.updateFamily(change)).data);
      DApplication.showToast('修改成功');
    });
    if (!isWritten) this.page?.resetShares();
  }
}
