import type { AppRecord } from '../../../blocks/AppRecord';
import type { SettingArgs } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';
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
