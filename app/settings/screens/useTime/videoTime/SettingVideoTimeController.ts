/*
 * Shows the video setting as if it were the limit of an app, so that the rows of `AppLimits` can
 * edit it. `readLimit` converts the setting on the first read and on later announcements, and
 * `toVideoLimit` converts it back for writing.
 */
import type { AppSettingEntity } from '@/domain/deviceApps/AppSettingEntity';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { AppLimits } from '../../../blocks/AppLimits';
import { toAppLimit, toVideoLimit } from '../../../blocks/videoLimit';
import { PageRecord } from '../../../data/PageRecord';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { SettingValueNotifier } from '../../../values/SettingValueNotifier';

const id = OptionID.SysCoreVideoTimeSetting;

/**
 * The position in the list is the value, so a name put in between would shift the ones after it.
 */
const KINDS = ['允许', '始终禁止', '限时段使用'].map((name, value) => ({ name, value }));

function readLimit(values: readonly SettingValueEntity[]): AppSettingEntity {
  const { value, waiting } = SettingValueEntity.find(values, id) ?? {};
  // The setting waits as a whole, while the limit tracks its fields one by one, so both fields are
  // marked.
  const syncFields = waiting ? ['limitType', 'useTime'] : [];
  return Object.assign(toAppLimit({ ...value, limitTypeOptions: KINDS }), { syncFields });
}

/** Whether and when the child may watch videos. */
export class SettingVideoTimeController extends BaseSettingController {
  override readonly title = '视频管控';

  override initPage(): Promise<unknown> {
    const { rows, netUtils } = this;
    const video = new PageRecord(this, {
      read: async () => readLimit(await netUtils.readSettings([id])),
      follow: (show) =>
        void SettingValueNotifier.getInstance().addListener(this, (values) => {
          // Announcements without the video setting are skipped. Reading them would find nothing
          // and replace the shown limit with an empty one.
          if (SettingValueEntity.find(values, id)) show(() => readLimit(values));
        }),
      // The setting is a single value, so the whole limit is written and the separate changes are
      // ignored.
      write: (_changes, limit) => netUtils.writeSettings([{ id, value: toVideoLimit(limit) }]),
    });
    // The `optionId` makes the period editor write to this setting instead of an app.
    const limits = new AppLimits(this, video, { editParams: { optionId: id } });
    const remark =
      '为了正常使用此功能，请更新设备上的相关官方应用至最新版本。请至设备的应用市场，下载并安装最新版本的官方应用。';
    return rows.show(rows.from(video, () => [limits.kind(remark), ...limits.times()]));
  }
}
