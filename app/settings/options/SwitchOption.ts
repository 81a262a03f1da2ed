import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { ClickableOption } from './ClickableOption';

/** A row with a switch. Only the switch reacts, unless the row is made clickable. */
export class SwitchOption<Ext = unknown> extends ClickableOption<boolean, Ext> {
  override viewType: number = SettingEnums.OptionViewType.SwitchOption;
  override clickable = false;
}
