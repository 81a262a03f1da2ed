/*
 * Shows the number of the device and leads to its contacts, call log, call mode and the switches
 * for strangers' calls. Only the first row depends on the phone info, which is shared through
 * devicePhone. If there is a number, a tap calls it from this phone; if not, the row leads to the
 * page where it is set.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { devicePhone } from '@/domain/phoneBook/sharedPhone';
import { getHost } from '@/framework/host/Host';
import { UIKit } from '@/widgets/UIKit';
import { SettingApi } from '../../../api/SettingApi';
import { strangerCallRows } from '../../../blocks/strangerCalls';
import { PageData } from '../../../data/PageData';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** The device as a phone. */
export class SettingCallMessageController extends BaseSettingController {
  override readonly title = '电话与短信';
  /**
   * An answer without data becomes an empty object, so makeCallRow finds no number and offers to
   * set one.
   */
  private readonly phoneInfo = new PageData(this, async () => (await SettingApi.getDevicePhoneInfo()).data ?? {}, {
    shared: devicePhone,
  });

  override initPage(): Promise<unknown> {
    const { rows, phoneInfo } = this;
    const makeCallRow = () => {
      const { phoneNumber } = phoneInfo.data;
      return [
        phoneNumber
          ? rows.click({ name: '拨打设备电话', value: phoneNumber }, () => void this.onCall(phoneNumber))
          : rows.jump({ name: '设备号码', value: '去设置', jump: { code: 'AccountModifyDevicePhone' } }),
      ];
    };
    return rows.show(
      rows.from(phoneInfo, makeCallRow),
      rows.group(
        {},
        rows.jump({ name: '通讯录', jump: { code: 'SettingMemoryPhoneBook' } }),
        rows.jump({ name: '紧急联系人', jump: { code: 'SettingEmergencyContactList' } }),
        rows.jump({ name: '自动接听', jump: { code: 'SettingAutoPickUpContactList' } }),
        rows.jump({ name: '通话与短信记录', jump: { code: 'AccountPhoneCallLog' } }),
      ),
      rows.jumpToChoice(
        { id: OptionID.SysSettingSoundCallMode, name: '通话模式', jump: { code: 'SettingCallMode' } },
        'RING_MODE',
      ),
      ...strangerCallRows(rows),
    );
  }

  /**
   * Hands the number to the phone's own dialler through a tel: address. The await has to stay
   * inside the try: without it a refusal would pass by the catch, and the dialog with the number
   * for dialling by hand wouldn't appear.
   */
  async onCall(phoneNumber: string): Promise<void> {
    try {
      await getHost().phone.openUrl(`tel:${phoneNumber}`);
    } catch (error) {
      Logger.info('This phone can not call.', error);
      UIKit.showAlertDialog(this, '提示', `您的设备不支持该功能，请手动拨打 ${phoneNumber}`);
    }
  }
}
