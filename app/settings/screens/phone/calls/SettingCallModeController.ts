import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** How the device tells that somebody calls. */
export class SettingCallModeController extends BaseSettingController {
  override readonly title = '通话模式';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(rows.choices({ id: OptionID.SysSettingSoundCallMode, choices: 'RING_MODE' }));
  }
}
