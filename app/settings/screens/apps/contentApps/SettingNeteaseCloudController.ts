/*
 * Gives one app a page with a fixed title and its search switch, without the button of the base
 * class.
 */
import type { AppRecord } from '../../../blocks/AppRecord';
import type { Row } from '../../../rows/Row';
import { AppPageController } from './AppPageController';

export class SettingNeteaseCloudController extends AppPageController {
  override readonly title = '网易云音乐';
  protected override readonly hasButton = false;

  protected makeRows(app: AppRecord): Row[] {
    return [app.searchSwitch()];
  }
}
