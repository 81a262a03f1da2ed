import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

export class SettingPlayerLangueController extends BaseSettingController {
  override readonly title = '字幕语言';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.choices({ id: OptionID.SysPlayerMainSubtitleLanguage, choices: 'PLAYER_LANG', hasPicture: true }),
    );
  }
}
