/*
 * Shows a switch for one app, a link to the page that arranges the search results, and a guide.
 * The switch and the guide are built from one shared app record, while the link needs no data and
 * stands between them as a plain row.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { AppRecord } from '../../blocks/AppRecord';
import { BaseSettingController, type SettingArgs } from '../../page/BaseSettingController';

interface SearchSettingParams {
  entranceId?: string;
}

/** The search of the device. */
export class SettingSearchSettingController extends BaseSettingController<SearchSettingParams> {
  override readonly title = '搜索';

  override async initPage({ entranceId }: SettingArgs<SearchSettingParams>): Promise<void> {
    const { rows } = this;
    const app = new AppRecord(this, entranceId);
    await rows.show(
      rows.from(app, () => [app.showSwitch()]),
      rows.jump({
        name: '搜索结果',
        remark: '可以设置搜索结果的排序、显示与隐藏',
        jump: { code: 'SettingSearchResultSetting' },
        concatWaitApplyIds: [OptionID.AppAlbumSearchSettingApp],
      }),
      rows.from(app, () => [app.guide()]),
    );
  }
}
