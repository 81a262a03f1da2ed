/*
 * Lets the parent pick another firmware channel and reports the pick through refreshCallback. A
 * press passes three gates in turn: it must differ from the current channel, the device must be
 * online, and the parent must confirm. Only then does the callback fire and the page close.
 */
import { BaseController, DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { confirm } from '@/widgets/flows/confirm';
import { type FirmwareChannel, UpgradeSetting } from '../../../records/Firmware';
import { DeviceUpgradeTypeView } from './DeviceUpgradeTypeView';
import { describeChannelChange } from './describeChannelChange';

/** The channel that the device gets its firmware from. The page before stores the choice. */
export class DeviceUpgradeTypeController extends BaseController<{
  upgradeData?: object;
  refreshCallback?: (channel: FirmwareChannel) => void;
}> {
  private setting = new UpgradeSetting();

  override async controllerMount({ upgradeData }: { upgradeData?: object }): Promise<void> {
    this.setting = UpgradeSetting.entityWithObject(upgradeData);
    const page = await this.initPageView(DeviceUpgradeTypeView, { setting: this.setting });
    page.on('onPressItem', (channel) => void this.choose(channel));
  }

  private async choose(channel: FirmwareChannel): Promise<void> {
    const { versionType } = this.setting;
    // Pressing the current channel asks nothing and leaves the page open.
    if (channel.versionType === versionType) return;
    if (!(await DeviceUtil.isDeviceOnline())) {
      DApplication.showToast('设备不在线，请联网后再试');
      return;
    }
    const question = describeChannelChange(versionType, channel);
    // Declining reports nothing, so the parent can still pick another channel from the open page.
    if (!(await confirm(this, question, { timer: true, countDown: 3 }))) return;
    this.emitCallbackListener('refreshCallback', channel);
    this.dissmissViewController();
  }
}
