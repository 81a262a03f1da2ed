import { DefOption } from './DefOption';
import { SettingEnums } from './SettingEnums';

/** A text of several lines. */
export class TextInputOption<Ext = unknown> extends DefOption<string, Ext> {
  override viewType: number = SettingEnums.OptionViewType.TextInputOption;
  editable = true;
}
