import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** What the sub screen recommends. */
export class SettingSubScreenQuickContentController extends BaseSettingController {
  override readonly title = '快捷内容';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(rows.choices({ id: OptionID.SysLauncherSubviewContentType, choices: 'SUBSCREEN_CONTENT' }));
  }
}
