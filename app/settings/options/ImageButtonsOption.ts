import type { ColorValue } from 'react-native';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { DefOption } from './DefOption';

interface ImageButton {
  /** The text of the button, and what a press on it reports. */
  name: string;
  remark?: string;
  color?: ColorValue;
}

/** A picture with buttons below. */
export class ImageButtonsOption<Value = unknown, Button extends ImageButton = ImageButton> extends DefOption<
  Value,
  Button[]
> {
  override viewType: number = SettingEnums.OptionViewType.ImageButtonsOption;
}
