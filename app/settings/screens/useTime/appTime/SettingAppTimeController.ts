/*
 * Puts together the page for one app from two parts: AppRecord for the app itself and AppLimits
 * for its limits, which works on that same record. The rows are made from the record by makeRows,
 * while the remaining time is handed to rows.from separately.
 */
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { AppLimits } from '../../../blocks/AppLimits';
import { AppRecord } from '../../../blocks/AppRecord';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';

interface AppTimeParams {
  entranceId?: string;
}

/** How long and when the child may use one app. */
export class SettingAppTimeController extends BaseSettingController<AppTimeParams> {
  override getTitle({ title }: SettingArgs): string {
    return title || '应用详情';
  }

  override async initPage({ entranceId }: SettingArgs<AppTimeParams>): Promise<void> {
    const { rows } = this;
    const app = new AppRecord(this, entranceId, true);
    // Awaited before the limits are created, because they take the answer in their constructor.
    const isH1Pro = await DeviceUtil.isDevice('vlkh1pro');
    const limits = new AppLimits(this, app, { isH1Pro });
    const makeRows = () => {
      app.showButton();
      // times() may give a varying number of rows, so it is spread between the kind and the search
      // switch.
      return [limits.kind(), ...limits.times(), app.searchSwitch(), app.guide()];
    };
    await rows.show(rows.from(app, makeRows, limits.remaining));
  }
}
