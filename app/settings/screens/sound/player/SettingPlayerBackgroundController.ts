import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** The picture behind the player. */
export class SettingPlayerBackgroundController extends BaseSettingController {
  override readonly title = '播放器背景';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(rows.choices({ id: OptionID.SysPlayerMainViewStyle, choices: 'PLAYER_BG', areCards: true }));
  }
}
