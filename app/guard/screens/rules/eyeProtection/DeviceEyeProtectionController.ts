import { DeviceEyeProtectionView } from './DeviceEyeProtectionView';
import { EyeRulesController } from './EyeRulesController';

/** How the device's screen spares the child's eyes. */
export class DeviceEyeProtectionController extends EyeRulesController {
  protected override createPage(): Promise<DeviceEyeProtectionView> {
    this.rules.passwordPage = 'GuardSetupPassword';
    return this.initPageView(DeviceEyeProtectionView);
  }
}
