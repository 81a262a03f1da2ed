/*
 * Builds the net disk's page from the type of device, the app's record and the settings that the
 * device has yet to apply. The type decides which rows exist; the record and `waiting` then redraw
 * them as their answers arrive. A failed reading of `waiting` falls back to the last known list,
 * or to an empty one before the first success, so a mark doesn't vanish because of a lost
 * connection.
 */
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { AppLimits } from '../../../blocks/AppLimits';
import { AppRecord } from '../../../blocks/AppRecord';
import { PageData } from '../../../data/PageData';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import type { DiskSetting } from '../../../records/DiskSetting';
import type { Row } from '../../../rows/Row';
import type { AppPageParams } from '../contentApps/AppPageController';
import { readWaitingDiskSettings } from './readWaitingDiskSettings';

export class SettingBaiduNetController extends BaseSettingController<AppPageParams> {
  override readonly title = '百度网盘';
  /** Several answers away: the rows don't wait for it, and the parent isn't told when it fails. */
  private readonly waiting: PageData<DiskSetting[]> = new PageData(this, () =>
    readWaitingDiskSettings().catch(() => (this.waiting.isKnown ? this.waiting.data : [])),
  );

  override async initPage({ entranceId }: SettingArgs<AppPageParams>): Promise<void> {
    const { rows, waiting } = this;
    // Both answers are needed before the first row can be chosen, and neither depends on the
    // other, so they are fetched together.
    const [isMax, isX1] = await Promise.all([DeviceUtil.isTypeOfMax(), DeviceUtil.isTypeOfX1()]);
    const app = new AppRecord(this, entranceId);
    const limits = isMax ? new AppLimits(this, app) : undefined;
    // Entries that are `false` stand for rows this device doesn't have. With limits, the kind and
    // times of use take the place of the switch that shows the app.
    const makeRows = () => {
      app.showButton();
      return [
        ...(limits ? [limits.kind(), ...limits.times()] : [!isX1 && app.showSwitch()]),
        this.hiding('网盘内容屏蔽', '允许设置部分内容设备端不可见', 'BaiduFileSetting', 'hideFolderIds'),
        !isX1 && this.hiding('网盘群屏蔽', '允许设置某个网盘群设备端不可见', 'BaiduGroupSetting', 'hideGroupIds'),
        !isX1 && this.hiding('提取码空间屏蔽', '允许设置某个提取码空间设备端不可见', 'BaiduSpaceSetting', 'shareLink'),
        app.searchSwitch(),
        app.guide(),
      ];
    };
    // `waiting` comes after `makeRows` as a further source: its arrival redraws the rows, while
    // the first drawing depends on the app's record.
    await rows.show(rows.from(app, makeRows, waiting, ...(limits ? [limits.remaining] : [])));
  }

  private hiding(name: string, remark: string, code: string, setting: DiskSetting): Row {
    const { rows, waiting } = this;
    // `isKnown` is asked first because there is no list to search before the first answer. With
    // ['hideGroupIds'] only the row for groups is marked.
    return rows.jump({ name, remark, jump: { code }, waitApply: waiting.isKnown && waiting.data.includes(setting) });
  }
}
