/*
 * Chooses whether the device's apps stand in a grid or a list, and leads to the icon size. Both
 * parts hang on the same setting: when the mode changes, the icon size row appears or goes with
 * it.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { whenSetting } from '../../../options/whenSetting';
import { BaseSettingController } from '../../../page/BaseSettingController';

const MODE = OptionID.SysLauncherAppMode;

/** How the device lists its apps. */
export class SettingApplicationListController extends BaseSettingController {
  override readonly title = '应用列表';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.choices({ id: MODE, title: '列表视图', choices: 'APP_VIEW_MODE', areCards: true }),
      rows.group(
        { title: '功能' },
        rows.jump({
          id: OptionID.SysLauncherAppViewSize,
          name: '调整图标大小',
          visibleWhen: whenSetting(MODE, (mode) => String(mode) === String(SettingEnums.AppViewMode.Grid)),
          // Shows 120 as 120%, and nothing while the value is unknown, where it would otherwise
          // read "undefined%".
          valueConvertor: ({ value }) => (value === undefined ? '' : `${value}%`),
          jump: { code: 'SettingApplicationIconSize' },
        }),
        rows.guide('APPLICATIONS'),
      ),
    );
  }
}
