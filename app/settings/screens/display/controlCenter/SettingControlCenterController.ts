import { SettingApi } from '../../../api/SettingApi';
import { type ArrangedItem, type Arrangement, arrange, shownAndHiddenRows } from '../../../blocks/shownAndHidden';
import { Draft } from '../../../data/Draft';
import { OptionID } from '../../../options/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { SettingValueEntity } from '../../../records/SettingValueEntity';

const MENU = OptionID.SysCoreUiSettingMenu;
const FEWEST = 4;

/** What the menu shows that the child pulls down on the device. */
export class SettingControlCenterController extends BaseSettingController {
  override readonly title = '控制中心';

  override async initPage(): Promise<void> {
    const { rows, netUtils } = this;
    this.showPicture();
    void netUtils.getImage('CONTROL_CENTER').then((address) => this.showPicture(address));
    const menu = new Draft<Arrangement<ArrangedItem>>(this, {
      async read() {
        const [{ data }, values] = await Promise.all([SettingApi.getSysMenuOption(), netUtils.readSettings([MENU])]);
        return arrange(data ?? [], SettingValueEntity.find(values, MENU)?.value);
      },
      write: (_changes, { shown }) => netUtils.writeSettings([{ id: MENU, value: shown.map(({ value }) => value) }]),
      refuse: ({ shown }) => shown.length < FEWEST && `最少设置${FEWEST}个显示项`,
    });
    menu.showSaveButton('保存成功');
    await rows.show(rows.from(menu, () => shownAndHiddenRows(rows, menu, { isSortable: false })));
  }
}
