import type { BaseOption, Style } from '../options/BaseOption';
import { AsyncOptionBuilder } from './AsyncOptionBuilder';
import { StyleBuilder, type StyleClass } from './StyleBuilder';
import { type OptionClass, SyncOptionBuilder } from './SyncOptionBuilder';

/**
 * Makes the options of a page whose rows are not those of `SettingRows`. A class with a type of value is written
 * `OptionBuilder.builder(JumpOption<number>)`.
 */
export const OptionBuilder = {
  builder: <Option extends BaseOption>(optionClass: OptionClass<Option>) => new SyncOptionBuilder(optionClass),
  /** For options that load something. */
  asyncBuilder: <Option extends BaseOption>(optionClass: OptionClass<Option>) => new AsyncOptionBuilder(optionClass),
  styleBuilder: <S extends Style>(styleClass: StyleClass<S>) => new StyleBuilder(styleClass),
};
