import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

export class SettingSoundEffectController extends BaseSettingController {
  override readonly title = '音效';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(rows.choices({ id: OptionID.SysPlayerMainVolumeEffect, choices: 'SOUND_EFFECT' }));
  }
}
