import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { DefOption } from './DefOption';

/** Stands where content is still to be added. */
export class EmptyOption extends DefOption {
  override viewType: number = SettingEnums.OptionViewType.EmptyOption;
}
