import type { AppRecord } from '../../../blocks/AppRecord';
import type { Row } from '../../../builders/Row';
import type { SettingArgs } from '../../../page/BaseSettingController';
import { AppPageController, type AppPageParams } from './AppPageController';

/** Any app or content channel that has no page of its own. */
export class ResourceChannelSettingController extends AppPageController {
  override getTitle({ title }: SettingArgs<AppPageParams>): string {
    return title || '应用详情';
  }

  protected makeRows(app: AppRecord): Row[] {
    return [app.searchSwitch()];
  }
}
