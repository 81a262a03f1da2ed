import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { ImageCheckableOption } from './CheckableOption';

interface DialContent {
  name?: string;
  contents?: { coverUrl?: string }[];
}

/** What a dial of the device can show: three covers in a card. */
export class DialContentOption<Value = unknown, Ext = unknown> extends ImageCheckableOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.DialContentOption;
  content: DialContent | undefined = undefined;
  showName = true;
}
