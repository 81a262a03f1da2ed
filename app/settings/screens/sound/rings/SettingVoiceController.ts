/*
 * Builds the entry menu for sound: ear protection, and the way to rings and volume. The second row
 * depends on the kind of device, so that is asked before anything is shown.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** What the device sounds like. */
export class SettingVoiceController extends BaseSettingController {
  override readonly title = '声音';

  override async initPage(): Promise<void> {
    const { rows } = this;
    // On this device the group is handed false in place of the second row, and the ear protection
    // row stands alone.
    const isY1 = await DeviceUtil.isDevice('vlky1');
    await rows.show(
      rows.group(
        {},
        rows.jump({
          name: '智能护耳',
          concatWaitApplyIds: [OptionID.SysSettingEarprotectSetting],
          jump: { code: 'SettingProtectEar' },
        }),
        !isY1 &&
          rows.jump({
            name: '铃声与音量',
            concatWaitApplyIds: [OptionID.SettingSoundVolume, OptionID.SettingSoundRingtone],
            jump: { code: 'SettingRingVolume' },
          }),
      ),
    );
  }
}

/** Some servers lead to this page by a name with a slip. */
export { SettingVoiceController as SetingVoiceController };
