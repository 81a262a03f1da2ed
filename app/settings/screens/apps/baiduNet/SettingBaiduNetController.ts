import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { Subscription } from '@/framework/host';
import { AppLimits } from '../../../blocks/AppLimits';
import { AppRecord } from '../../../blocks/AppRecord';
import type { Row } from '../../../builders/Row';
import { PageData } from '../../../data/PageData';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import type { AppPageParams } from '../contentApps/AppPageController';
import { type DiskSetting, readWaitingDiskSettings } from './readWaitingDiskSettings';

const FIRST_PAUSE_MS = 2000;

export class SettingBaiduNetController extends BaseSettingController<AppPageParams> {
  override readonly title = '百度网盘';
  /** Several answers away: the rows don't wait for it. */
  private readonly waiting = new PageData(this, () => this.readWaiting());
  /** Until the page looks again whether the device has applied them. A device that is off is left in peace. */
  private pause = FIRST_PAUSE_MS;
  private nextLook: Subscription | undefined;

  override async initPage({ entranceId }: SettingArgs<AppPageParams>): Promise<void> {
    const { rows, waiting } = this;
    this.on('return', () => {
      this.pause = FIRST_PAUSE_MS;
    });
    const [isMax, isX1] = await Promise.all([DeviceUtil.isTypeOfMax(), DeviceUtil.isTypeOfX1()]);
    const app = new AppRecord(this, entranceId);
    const editParams = { refreshCallback: () => this.reloadSoon() };
    const limits = isMax ? new AppLimits(this, app, { editParams }) : undefined;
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
    await rows.show(rows.from(app, makeRows, waiting, ...(limits ? [limits.remaining] : [])));
  }

  /** The parent hasn't asked for it, and isn't told when it fails. */
  private async readWaiting(): Promise<DiskSetting[]> {
    const { waiting } = this;
    const settings = await readWaitingDiskSettings().catch(() => (waiting.isKnown ? waiting.data : []));
    this.nextLook?.remove();
    if (settings.length > 0) this.nextLook = this.startTimer(() => void waiting.load(), this.pause);
    this.pause *= 2;
    return settings;
  }

  private hiding(name: string, remark: string, code: string, setting: DiskSetting): Row {
    const { rows, waiting } = this;
    return rows.jump({ name, remark, jump: { code }, waitApply: waiting.isKnown && waiting.data.includes(setting) });
  }
}
