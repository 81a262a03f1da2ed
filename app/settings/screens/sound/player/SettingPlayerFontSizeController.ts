import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** How large the subtitles are. */
export class SettingPlayerFontSizeController extends BaseSettingController {
  override readonly title = '字体大小';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.choices({ id: OptionID.SysPlayerMainFontSize, choices: 'PLAYER_FONT_SIZE', hasPicture: true }),
    );
  }
}
