import type { DevicePassword } from '@/domain/parentRules/ruleCalls';
import { BaseController, LoadedValue } from '@/framework';
import { GuardApi } from '../../../api/GuardApi';
import { DeviceSystemPasswordView } from './DeviceSystemPasswordView';

/** The lock password that the device has told last. Only the device can change it. */
export class DeviceSystemPasswordController extends BaseController<object, DeviceSystemPasswordView> {
  private readonly password = new LoadedValue<DevicePassword>(this, {
    load: async () => (await GuardApi.getDeviceSystemPassword()).data ?? {},
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(DeviceSystemPasswordView);
    page.on('onReloadPress', this.password.reload);
    this.password.load();
  }
}
