import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { CheckableOption } from './CheckableOption';
import { GroupOption } from './GroupOption';

/** One choice of several, or any number of them. `Choice` is the value of one choice. */
export class CheckableGroupOption<Value = unknown, Choice = Value, Ext = unknown> extends GroupOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.CheckableGroup;
  override mutualEvent: string | undefined = SettingEnums.OptionMutual.CheckChanged;
  override children: CheckableOption<Choice>[] | undefined = undefined;
  isMultiMode = false;
  checkable = true;
  /** The page asks before it changes anything: the choice shows when the user has agreed. */
  asksFirst = false;
  /** A press on the only checked child counts too. */
  repeatCheckWhenSingleMode = false;

  /** A press on a child: the value of the group follows what is checked. */
  toggle(id: string): void {
    const { isMultiMode, children = [] } = this;
    for (const child of children) {
      if (child.id === id) child.isChecked = !isMultiMode || !child.isChecked;
      else if (!isMultiMode) child.isChecked = false;
    }
    const values = children.filter(({ isChecked }) => isChecked).map(({ value }) => value);
    this.value = (isMultiMode ? values : values[0]) as Value;
  }

  /** Checks the children that the group's value names. */
  checkChosen(): void {
    const chosen = this.isMultiMode && Array.isArray(this.value) ? this.value : [this.value];
    for (const child of this.children ?? []) {
      child.isChecked = chosen.some((value) => value !== undefined && String(value) === String(child.value));
    }
  }

  getCheckedChild(): CheckableOption<Choice> | undefined {
    return this.children?.find(({ isChecked }) => isChecked);
  }

  getCheckedChilds(): CheckableOption<Choice>[] | undefined {
    return this.children?.filter(({ isChecked }) => isChecked);
  }
}
