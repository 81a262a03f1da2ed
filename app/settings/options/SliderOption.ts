/*
 * Describes a numeric value with its range and step; it extends BaseOption, so create drops a name
 * passed to it and the text comes from nameConvertor.
 */
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { ImageName } from '@/resources/images';
import { BaseOption, type Convertor } from './BaseOption';
import { DefStyle } from './DefOption';

/** A number that is dragged along a bar. */
export class SliderOption<Ext = unknown> extends BaseOption<number, Ext> {
  override viewType: number = SettingEnums.OptionViewType.SliderOption;
  /**
   * Made anew for each slider, so changing one style leaves others alone.
   */
  override viewStyle: DefStyle | undefined = new DefStyle();
  minValue = 0;
  maxValue = 100;
  iconMin: ImageName | '' = '';
  iconMax: ImageName | '' = '';
  nameConvertor: Convertor<SliderOption<Ext>, string | undefined> | undefined = undefined;
  sensitivity = 2.5;
  /** The step. */
  skipvalue = 1;
}
