import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { ClickableOption } from './ClickableOption';

/** What a request of the child is about. */
export class ApplyInfoOption<Value = unknown, Ext = unknown> extends ClickableOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.ApplyInfoOption;
  /** " 查看" at the right end. */
  isShowRight = true;
}
