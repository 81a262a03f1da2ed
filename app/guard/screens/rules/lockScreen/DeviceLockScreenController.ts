import { BaseController, DApplication } from '@/framework';
import { pickNumber } from '@/widgets/pickers/pickNumber';
import { DeviceLockScreenView } from './DeviceLockScreenView';

/** The lock of the device's screen. Only the password is kept. */
export class DeviceLockScreenController extends BaseController<object, DeviceLockScreenView> {
  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(DeviceLockScreenView);
    page.on('passwordItem', () => this.passwordItem()).on('lockItem', (minutes) => void this.lockItem(minutes));
  }

  passwordItem(): void {
    this.openPage('GuardSetupPassword');
  }

  async lockItem(value: number): Promise<void> {
    const minutes = await pickNumber(this, { title: '可用时长', from: 0, to: 59, unit: '分', value });
    if (minutes === 0) DApplication.showToast('不能设置空时长哦！');
    else if (minutes) this.viewPage?.reloadData(minutes);
  }
}
