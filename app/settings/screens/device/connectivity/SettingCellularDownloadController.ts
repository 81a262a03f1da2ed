/*
 * Shows a single switch that decides whether resources may be downloaded over cellular data; the
 * network page watches the same option id for changes still waiting.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

export class SettingCellularDownloadController extends BaseSettingController {
  override readonly title = '蜂窝下载';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.switch({
        id: OptionID.SysSettingNetworkNestnetDownload,
        name: '蜂窝数据下载',
        remark: '开启后支持4G下载资源，王卡不支持下载资源',
      }),
    );
  }
}
