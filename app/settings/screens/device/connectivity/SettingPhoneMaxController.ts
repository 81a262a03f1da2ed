/*
 * Fills the page with the rows that strangerCallRows builds from this page's own row factory, and
 * adds nothing else.
 */
import { strangerCallRows } from '../../../blocks/strangerCalls';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** Whom the device talks to. */
export class SettingPhoneMaxController extends BaseSettingController {
  override readonly title = '电话';

  override initPage(): Promise<unknown> {
    return this.rows.show(...strangerCallRows(this.rows));
  }
}
