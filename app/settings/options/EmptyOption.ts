import { DefOption } from './DefOption';
import { SettingEnums } from './SettingEnums';

/** Stands where content is still to be added. */
export class EmptyOption extends DefOption {
  override viewType: number = SettingEnums.OptionViewType.EmptyOption;
}
