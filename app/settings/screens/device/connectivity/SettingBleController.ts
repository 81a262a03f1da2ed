/*
 * Shows a single switch that turns the device's Bluetooth on or off, bound to one option id, with
 * a remark on its effect.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

export class SettingBleController extends BaseSettingController {
  override readonly title = '蓝牙';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.switch({
        id: OptionID.SysSettingBlueboothSettingEnable,
        name: '蓝牙开关',
        remark: '“蓝牙”设置打开时，可连接其他蓝牙设备',
      }),
    );
  }
}
