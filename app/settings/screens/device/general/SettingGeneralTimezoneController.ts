/*
 * Offers the server's time zones as a choice and writes the chosen one to the device's setting.
 * Rows need both the list and the stored zone, so the two are loaded as sources of the same rows.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { learnDeviceZone } from '@/framework/device/deviceZone';
import type { Id } from '@/framework/records/Id';
import { rowsWith } from '@/framework/records/rowsWith';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { PageRecord } from '../../../data/PageRecord';
import { settingFields } from '../../../data/settingFields';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** Which hour it is where the device is. */
export class SettingGeneralTimezoneController extends BaseSettingController {
  override readonly title = '时区';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    const zones = new PageData(this, async () =>
      rowsWith((await SettingApi.getTimezoneOption()).data, 'name', 'value'),
    );
    const device = new PageRecord(this, settingFields(this, { zone: OptionID.SysSettingGeneralTimeZone }));
    const makeRows = () => {
      const { value: zone, waitApply, write } = device.field('zone');
      // A choice delivers only the uid, but the setting stores the name too, which the general
      // page displays. Asia/Tokyo thus becomes that uid together with 东京时间 (GMT+9).
      const choose = async (uid: Id) => {
        const name = zones.data.find(({ value }) => value === uid)?.name ?? '';
        const isWritten = await write({ uid, name });
        // Only an accepted write may change the zone the app reckons with; after a refusal the
        // device still has its old one.
        if (isWritten) learnDeviceZone(String(uid));
        return isWritten;
      };
      return [rows.choices({ choices: zones.data, value: zone?.uid, waitApply, write: choose })];
    };
    return rows.show(rows.from([zones, device], makeRows));
  }
}
