import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

export class SettingSystemFontSizeController extends BaseSettingController {
  override readonly title = '字体大小';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(rows.choices({ id: OptionID.SysSettingGeneralFontSize, choices: 'FONT_SIZE', hasPicture: true }));
  }
}
