import { GuardRules } from '@/domain/parentRules/GuardRules';
import { BaseController, type RefreshesOpener } from '@/framework';
import { DeviceParentPasswordView } from './DeviceParentPasswordView';

/** The parents' password of devices without the newer settings. */
export class DeviceParentPasswordController extends BaseController<RefreshesOpener, DeviceParentPasswordView> {
  private readonly rules = new GuardRules(this, ({ value, status }) =>
    this.viewPage?.reloadData({ unlockPwd: value?.unlockPwd, status }),
  );

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(DeviceParentPasswordView);
    this.rules.passwordPage = 'GuardSetupPassword';
    page.on('onPressParentPassword', () => void this.onPressParentPassword()).on('onReloadPress', this.rules.reload);
    this.rules.reload();
  }

  async onPressParentPassword(): Promise<void> {
    await this.rules.openPasswordPage(() => this.emitCallbackListener('refreshCallback', {}));
  }
}
