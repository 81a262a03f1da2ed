import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** How large the icons stand in the grid of the device's apps. */
export class SettingApplicationIconSizeController extends BaseSettingController {
  override readonly title = '图标大小';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(rows.choices({ id: OptionID.SysLauncherAppViewSize, choices: 'APP_VIEW_SIZE', hasPicture: true }));
  }
}
