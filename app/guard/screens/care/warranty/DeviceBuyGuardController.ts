/*
 * Shows the warranty and offers a factory reset of the device. The two are independent: the
 * warranty loads from the server, while the reset goes to the device as a command and also works
 * when the warranty can't be loaded. A reset passes an online check and then a question with a
 * countdown before reset() sends anything.
 */
import { BaseController, Consts, DApplication, DJumpManager, LoadedValue } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { askDevice } from '@/widgets/flows/askDevice';
import { confirm } from '@/widgets/flows/confirm';
import { requireDeviceOnline } from '@/widgets/flows/requireDeviceOnline';
import { GuardApi } from '../../../api/GuardApi';
import { DeviceBuyGuardView } from './DeviceBuyGuardView';
import { Warranty } from './Warranty';

/** The device's warranty and repairs, and the way back to its first day. */
export class DeviceBuyGuardController extends BaseController<object, DeviceBuyGuardView> {
  private readonly warranty = new LoadedValue<Warranty>(this, {
    load: async () => Warranty.entityWithObject((await GuardApi.getSafeGuard()).data),
    show: (loaded) => this.viewPage?.reloadData(loaded),
  });

  override async controllerMount(): Promise<void> {
    // Awaited before the page is made, because the view gets the answer as an argument.
    const isSupportRecoverSetting = await DeviceCapability.isSupportRecoverSetting();
    const page = await this.initPageView(DeviceBuyGuardView, { isSupportRecoverSetting });
    page
      .on('onService', () => this.openPage(DJumpManager.NATIVE_QIYU_SERVICE_HOME_CODE))
      .on('onResetDevice', () => void this.askToReset())
      .on('onReloadPress', this.warranty.reload);
    // Not awaited, so mounting doesn't wait for the server.
    this.warranty.load();
  }

  private async askToReset(): Promise<void> {
    if (!(await requireDeviceOnline('当前设备不在线哦！联网再试试吧！'))) return;
    if (await confirm(this, '确定要恢复出厂设置？', { timer: true, countDown: 10 })) await this.reset();
  }

  private async reset(): Promise<void> {
    const { CleanAllData } = Consts.MQTT_CMD;
    const reply = await askDevice(this, {
      cmd: CleanAllData,
      endsWithReceipt: true,
      timeoutText: '获取数据超时，请重试',
    });
    // Without a reply nothing is announced here.
    if (reply) DApplication.showToast('正在恢复出产设置，设备重启完后恢复成功');
  }
}
