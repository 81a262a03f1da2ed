import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { JumpOption } from './JumpOption';

/** "添加时段" at the end of a list of periods. */
export class AddUseTimeOption extends JumpOption {
  override viewType: number = SettingEnums.OptionViewType.AddUseTimeOption;
  override name = '添加时段';
}
