import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

export class SettingSystemFontStyleController extends BaseSettingController {
  override readonly title = '系统字体';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.choices({
        id: OptionID.SysSettingGeneralFontStyle,
        choices: 'FONT_STYLE',
        hasPicture: true,
        question: () => '确定切换字体样式？',
      }),
    );
  }
}
