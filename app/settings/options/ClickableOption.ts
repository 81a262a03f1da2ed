import { DefOption } from './DefOption';
import { SettingEnums } from './SettingEnums';

/** A row that can be pressed. */
export class ClickableOption<Value = unknown, Ext = unknown> extends DefOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.ClickableOption;
  override mutualEvent: string | undefined = SettingEnums.OptionMutual.ClickBody;
  clickable = true;
  rightIcon: string | undefined = undefined;
}
