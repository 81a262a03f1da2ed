import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';
import type { Choice } from '../../../rows/askOnPage';

interface ChooseParams {
  /** Over the list. */
  listTitle?: string;
  optionList?: readonly Choice[];
  selectValue?: unknown;
  refreshCallback?: (chosen: unknown) => void;
  /** Always off: the page answers one value. */
  isMultiMode?: false;
}

/** One of several values, for the page that asks. */
export class SettingCommonChooseOptionController extends BaseSettingController<ChooseParams> {
  override readonly title = '选择';

  override async initPage({
    listTitle: title,
    optionList: choices = [],
    selectValue: value,
  }: SettingArgs<ChooseParams>): Promise<void> {
    const { rows } = this;
    const write = (chosen: unknown) => {
      this.emitCallbackListener('refreshCallback', chosen);
      this.dissmissViewController();
      return true;
    };
    if (choices.length > 0) await rows.show(rows.choices({ title, choices, value, write }));
  }
}
