/*
 * Lets a parent choose which items the device's control centre shows. The draft holds the shown
 * and hidden items, the rows edit it, and the save button sends it unless `refuse` objects.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingApi } from '../../../api/SettingApi';
import { arrangedSetting, shownAndHiddenRows } from '../../../blocks/shownAndHidden';
import { Draft } from '../../../data/Draft';
import { BaseSettingController } from '../../../page/BaseSettingController';

const FEWEST = 4;

/** What the menu shows that the child pulls down on the device. */
export class SettingControlCenterController extends BaseSettingController {
  override readonly title = '控制中心';

  override async initPage(): Promise<void> {
    const { rows } = this;
    const menu = new Draft(this, {
      ...arrangedSetting(this, OptionID.SysCoreUiSettingMenu, SettingApi.getSysMenuOption),
      // With three items this gives the message and stops the save; with four it gives false and
      // the save goes on.
      refuse: ({ shown }) => shown.length < FEWEST && `最少设置${FEWEST}个显示项`,
    });
    menu.showSaveButton('保存成功');
    await rows.show(
      rows.picture('CONTROL_CENTER'),
      rows.from(menu, () => shownAndHiddenRows(rows, menu, { isSortable: false })),
    );
  }
}
