/*
 * Adds a press to the plain row; subclasses keep the fields and change the defaults, as
 * SwitchOption does by setting clickable to false.
 */
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { DefOption } from './DefOption';

/** A row that can be pressed. */
export class ClickableOption<Value = unknown, Ext = unknown> extends DefOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.ClickableOption;
  override mutualEvent: string | undefined = SettingEnums.OptionMutual.ClickBody;
  clickable = true;
  rightIcon: string | undefined = undefined;
}
