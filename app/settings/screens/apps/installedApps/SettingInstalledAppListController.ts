/*
 * Lists the installed apps with the limit set on each. The list is loaded as the page's source and
 * turned into jump rows once it is there. A tap opens the time page of that app, which receives
 * its entranceId and its name as the title.
 */
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { listOf } from '../../../data/readers';
import { DefStyle } from '../../../options/DefOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { InstalledApp } from '../../../records/InstalledApp';

/**
 * A limitType that isn't listed here is shown as 可用, so a new kind of limit needs its text added.
 */
const LIMITS: Record<number, string | undefined> = { 1: '始终禁止', 2: '限时长使用', 3: '限时段使用' };

const iconStyle = DefStyle.create({ iconSize: 40 });

/** The apps on the device, and how each may be used. */
export class SettingInstalledAppListController extends BaseSettingController {
  override readonly title = '应用管理';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const apps = new PageData(this, listOf(InstalledApp, SettingApi.getDeviceInstalledAppList));
    const toRow = ({ entranceId, name, iconUrl: icon, limitType }: InstalledApp) =>
      rows.jump({
        name,
        icon,
        viewStyle: iconStyle,
        value: LIMITS[limitType] ?? '可用',
        jump: { code: 'SettingAppTime', params: { entranceId, title: name } },
      });
    // A function, because apps.data is to be read when the rows are made and not while the page is
    // set up.
    const makeRows = () =>
      apps.data.length > 0
        ? [rows.group({}, ...apps.data.map(toRow))]
        : [rows.nothing({ text: '设备上还没有安装应用' })];
    return rows.show(rows.from(apps, makeRows));
  }
}
