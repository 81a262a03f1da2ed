import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { ImageName } from '@/resources/images';
import { DefOption } from './DefOption';

/** A row of a checkable group. */
export class CheckableOption<Value = unknown, Ext = unknown> extends DefOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.CheckableOption;
  checkedIcon: ImageName | undefined = 'icon_record_note_checked.png';
  uncheckIcon: ImageName | undefined = undefined;
  isChecked = false;
}

/** A picture card of a checkable group. */
export class ImageCheckableOption<Value = unknown, Ext = unknown> extends CheckableOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.ImageCheckableOption;
  override mutualEvent: string | undefined = SettingEnums.OptionMutual.ClickImageCheckableOption;
  /** The picture itself can be pressed. */
  isImageClickable = false;
}
