import type { CheckableOption } from './CheckableOption';
import { GroupOption } from './GroupOption';
import { SettingEnums } from './SettingEnums';

/** One choice of several, or any number of them. `Choice` is the value of one choice. */
export class CheckableGroupOption<Value = unknown, Choice = Value, Ext = unknown> extends GroupOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.CheckableGroup;
  override mutualEvent: string | undefined = SettingEnums.OptionMutual.CheckChanged;
  override children: CheckableOption<Choice>[] | undefined = undefined;
  isMultiMode = false;
  checkable = true;
  /** A press on the only checked child counts too. */
  repeatCheckWhenSingleMode = false;

  getCheckedChild(): CheckableOption<Choice> | undefined {
    return this.children?.find(({ isChecked }) => isChecked);
  }

  getCheckedChilds(): CheckableOption<Choice>[] | undefined {
    return this.children?.filter(({ isChecked }) => isChecked);
  }
}
