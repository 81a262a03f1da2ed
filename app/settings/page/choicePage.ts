import type { ChoicesFields } from '../rows/ChoiceRows';
import { BaseSettingController } from './BaseSettingController';

/** A page that is one list of choices for a setting. */
export const choicePage = <Value>(pageTitle: string, fields: ChoicesFields<Value, Value>) =>
  class extends BaseSettingController {
    override readonly title = pageTitle;

    override initPage(): Promise<unknown> {
      return this.rows.show(this.rows.choices(fields));
    }
  };
