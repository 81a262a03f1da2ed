/*
 * Connects a page of switches with the family's stored settings. Loaded settings pass through
 * `show` to the view, and each switch event returns through `update` as a change to those
 * settings. The handlers are attached before the first load starts, and a reload takes the same
 * way back through `show`.
 */
import type { FamilySettings, SharedResource } from '@/domain/parentRules/FamilySettings';
import { FamilySettingsValue } from '@/domain/parentRules/FamilySettingsValue';
import { BaseController, DApplication, type Loaded } from '@/framework';
import { AccountFunctionManagementView } from './AccountFunctionManagementView';

/** Which functions the device has, and what it shares with the family. */
export class AccountFunctionManagementController extends BaseController<object, AccountFunctionManagementView> {
  private readonly familySettings = new FamilySettingsValue(this, (loaded) => this.show(loaded));

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(AccountFunctionManagementView);
    page
      .on('onSwitchChange', (change) => void this.update(change))
      .on('onShareChange', (type, isOn) => void this.share(type, isOn))
      .on('onReloadPress', this.familySettings.reload);
    this.familySettings.load();
  }

  private show({ value, status }: Loaded<FamilySettings>): void {
    // Without a value only the loading flags change, so the switches keep what they showed before.
    if (value) {
      const { enableVoice, enableSearch, albumRecommend, shareRsc } = value;
      this.viewPage?.reloadData({ enableVoice, enableSearch, albumRecommend, shareRsc });
    }
    this.viewPage?.showLoading(status === 'loading', status === 'failed');
  }

  /** Written as everything that is switched off. */
  private share(changed: SharedResource['type'], isOn: boolean): Promise<void> {
    // With story on and music off, switching story off writes [story, music]; switching music on
    // instead writes an empty list. The other resources keep their state because the whole list is
    // sent.
    return this.update(({ shareRsc }) => {
      const switchedOff = shareRsc.filter(({ type, enable }) => (type === changed ? !isOn : !enable));
      return { shareRscTypes: switchedOff.map(({ type }) => type) };
    });
  }

  private async update(change: Parameters<FamilySettingsValue['update']>[0]): Promise<void> {
    if (await this.familySettings.update(change)) DApplication.showToast('修改成功');
  }
}
