import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { ImageName } from '@/resources/images';
import { BaseOption } from './BaseOption';

/** Stands where a list has no entries. */
export class NothingOption extends BaseOption {
  override viewType: number = SettingEnums.OptionViewType.NothingOption;
  /** Without a text of its own it says that nothing was found. */
  text: string | undefined = undefined;
  picture: ImageName | undefined = undefined;
  /** The button that helps out of it. */
  action: string | undefined = undefined;
}
