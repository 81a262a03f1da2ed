/*
 * Describes a button that a GroupOption holds in titleButton, apart from its children, with an
 * event of its own.
 */
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { ImageName } from '@/resources/images';
import { BaseOption, Style } from './BaseOption';

/** The button in the title of a group. */
export class TitleButtonOption<Value = unknown, Ext = unknown> extends BaseOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.TitleButtonOption;
  /**
   * The base style, so no background colour is set until the page gives one.
   */
  override viewStyle: Style | undefined = new Style();
  override mutualEvent: string | undefined = SettingEnums.OptionMutual.ClickTitleButton;
  override waitApply: boolean | undefined = false;
  title = '';
  icon: ImageName | '' = '';
  clickable = true;
}
