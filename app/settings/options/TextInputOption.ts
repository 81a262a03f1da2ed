/*
 * Keeps a string in a plain row, editable unless create is given false.
 */
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { DefOption } from './DefOption';

/** A text of several lines. */
export class TextInputOption<Ext = unknown> extends DefOption<string, Ext> {
  override viewType: number = SettingEnums.OptionViewType.TextInputOption;
  editable = true;
}
