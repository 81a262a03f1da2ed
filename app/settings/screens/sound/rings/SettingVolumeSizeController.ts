/*
 * Shows two switches, one for the touch sound and one for the sound after an evaluation, each tied
 * directly to its own setting id.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** The sounds that the device makes by itself. */
export class SettingVolumeSizeController extends BaseSettingController {
  override readonly title = '音量设置';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.switch({
        id: OptionID.SysSettingSoundVolumeHaptic,
        name: '触摸提示音',
        remark: '开启后点击屏幕会有提示音，建议关闭',
      }),
      rows.switch({
        id: OptionID.SysSettingSoundVolumeEval,
        name: '评测音效',
        remark: '开启后评测结束时会有鼓励的反馈音效，建议打开',
      }),
    );
  }
}
