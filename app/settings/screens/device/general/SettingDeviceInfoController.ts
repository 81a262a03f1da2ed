/*
 * Shows the facts of the current device and, unless it is a Max, a row to unbind it. That row
 * stands outside the rows made from the loaded info, so it is offered even when loading fails.
 * Unbinding asks first, then sends the request, and restarts the app only after success.
 */
import { UNBINDING_WARNING, unbindDevice } from '@/domain/babies/deviceBinding';
import { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import { confirm } from '@/widgets/flows/confirm';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { recordOf } from '../../../data/readers';
import { DefOption } from '../../../options/DefOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { BabyDeviceInfo } from '../../../records/BabyDeviceInfo';

export class SettingDeviceInfoController extends BaseSettingController {
  override readonly title = '设备信息';

  override async initPage(): Promise<void> {
    const { rows } = this;
    const isMax = await DeviceUtil.isTypeOfMax();
    const info = new PageData(this, recordOf(BabyDeviceInfo, SettingApi.getBabyDeviceInfo));
    const makeRows = () => {
      const { iconUrl, deviceName, deviceId, version, ram, rom } = info.data;
      // The picture's address arrives with the info, so it is set while the rows are made and
      // again whenever they are remade.
      this.showPicture(iconUrl);
      const facts = [
        ['设备名称', deviceName],
        ['设备ID', String(deviceId)],
        ['固件版本', version],
      ];
      // Storage is listed only together with memory: a ram of 1GB adds both rows, and without ram
      // just the three facts above remain.
      if (ram) facts.push(['运行内存', ram], ['存储空间', rom]);
      return [rows.group({}, ...facts.map(([name, value]) => DefOption.create({ name, value })))];
    };
    await rows.show(
      rows.from(info, makeRows),
      !isMax && rows.click({ name: '解绑设备' }, () => void this.unbind(info.isKnown ? info.data.deviceName : '')),
    );
  }

  private async unbind(deviceName: string): Promise<void> {
    // The filter drops an empty name, so the question then consists of the warning alone and has
    // no blank first line.
    const question = [deviceName, UNBINDING_WARNING].filter(Boolean).join('\n');
    if (!(await confirm(this, question, { enterTitle: '解绑' }))) return;
    // Read after the answer and not when the page opens, so it is the baby that is current at the
    // moment of unbinding.
    const baby = SmallBabyEntity.entityWithObject(await VLKNativePlugin.getCurrentBabyInfo());
    if (!(await unbindDevice(this, baby))) return;
    DApplication.showToast('解绑设备成功');
    VLKNativePlugin.restartApp(true);
  }
}
