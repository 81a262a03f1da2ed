import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** Whether the device talks to numbers outside its phone book. */
export class SettingPhoneMaxController extends BaseSettingController {
  override readonly title = '电话';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.switch({
        id: OptionID.SysPhoneSettingCallUnknowIn,
        name: '陌生电话拦截',
        remark: '“陌生电话拦截”设置打开时，只能接听设备通讯录中的号码。',
      }),
      rows.switch({
        id: OptionID.SysPhoneSettingCallUnknowOut,
        name: '禁止拨打陌生电话',
        remark: '“禁止拨打陌生电话”设置打开时，只能拨打设备通讯录中的号码。',
      }),
    );
  }
}
