import { AppRecord } from '../../../blocks/AppRecord';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';
import type { RowSource } from '../../../tasks/RowsBuilderTask';

export interface AppPageParams {
  /** The app's place on the device's launcher. */
  entranceId?: string;
}

/** An app of the device with settings of its own. */
export abstract class AppPageController extends BaseSettingController<AppPageParams> {
  /** What the page reads beside the app. */
  protected readonly sources: readonly RowSource[] = [];
  /** The server may offer more about the app, under the page. */
  protected readonly hasButton: boolean = true;

  /** What can be set about the app itself. */
  protected abstract makeRows(app: AppRecord): Row[];

  override initPage({ entranceId }: SettingArgs<AppPageParams>): Promise<unknown> {
    const { rows } = this;
    const app = new AppRecord(this, entranceId);
    const makeRows = () => {
      if (this.hasButton) app.showButton();
      return [app.showSwitch(), ...this.makeRows(app), app.guide()];
    };
    return rows.show(rows.from([app, ...this.sources], makeRows));
  }
}
