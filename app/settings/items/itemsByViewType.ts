/*
 * Ties the number in an option's viewType to the component class that draws it, so a page can pick
 * the item by one lookup instead of a chain of cases. The option classes set that number as a
 * field default, and the table is keyed by the same enum, so a new view type needs an entry here
 * as well as an option class. The props are typed never because each item takes different ones:
 * this lets every class fit the record, but leaves the caller to match option and item. A number
 * without an entry, such as one of a page's own, yields undefined.
 */
import type { Component } from 'react';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { AddUseTimeOptionItem } from './AddUseTimeOptionItem';
import { ApplyInfoOptionItem } from './ApplyInfoOptionItem';
import { BadgeJumpOptionItem } from './BadgeJumpOptionItem';
import { CheckableGroupItem } from './CheckableGroupItem';
import { CheckableOptionItem } from './CheckableOptionItem';
import { ClickableOptionItem } from './ClickableOptionItem';
import { DefOptionItem } from './DefOptionItem';
import { DialContentOptionItem } from './DialContentOptionItem';
import { DraggableGroupItem } from './DraggableGroupItem';
import { EmptyOptionItem } from './EmptyOptionItem';
import { GroupOptionItem } from './GroupOptionItem';
import { ImageButtonsOptionItem } from './ImageButtonsOptionItem';
import { ImageCheckableOptionItem } from './ImageCheckableOptionItem';
import { LearningTextBookOptionItem } from './LearningTextBookOptionItem';
import { NothingOptionItem } from './NothingOptionItem';
import { SimpleModeJumpOptionItem } from './SimpleModeJumpOptionItem';
import { SliderOptionItem } from './SliderOptionItem';
import { SortableOptionItem } from './SortableOptionItem';
import { SwitchOptionItem } from './SwitchOptionItem';
import { TextInputOptionItem } from './TextInputOptionItem';
import { TitleButtonOptionItem } from './TitleButtonOptionItem';

/**
 * Read once when the module loads, since the computed keys below need the numbers at that moment.
 * Two view types with the same number would share one key, and the later entry would win.
 */
const { OptionViewType } = SettingEnums;

/** Which item draws an option of which view type. */
export const itemsByViewType: Record<number, new (props: never) => Component> = {
  [OptionViewType.Group]: GroupOptionItem,
  [OptionViewType.CheckableGroup]: CheckableGroupItem,
  [OptionViewType.DraggableGroup]: DraggableGroupItem,
  [OptionViewType.AddUseTimeOption]: AddUseTimeOptionItem,
  [OptionViewType.ApplyInfoOption]: ApplyInfoOptionItem,
  [OptionViewType.BadgeJumpOption]: BadgeJumpOptionItem,
  [OptionViewType.NothingOption]: NothingOptionItem,
  [OptionViewType.DefOption]: DefOptionItem,
  [OptionViewType.SwitchOption]: SwitchOptionItem,
  [OptionViewType.CheckableOption]: CheckableOptionItem,
  [OptionViewType.ClickableOption]: ClickableOptionItem,
  [OptionViewType.ImageCheckableOption]: ImageCheckableOptionItem,
  [OptionViewType.SortableOption]: SortableOptionItem,
  [OptionViewType.SliderOption]: SliderOptionItem,
  [OptionViewType.TitleButtonOption]: TitleButtonOptionItem,
  [OptionViewType.ImageButtonsOption]: ImageButtonsOptionItem,
  [OptionViewType.DialContentOption]: DialContentOptionItem,
  [OptionViewType.SimpleModeJumpOption]: SimpleModeJumpOptionItem,
  [OptionViewType.TextInputOption]: TextInputOptionItem,
  [OptionViewType.EmptyOption]: EmptyOptionItem,
  [OptionViewType.LearningTextBookOption]: LearningTextBookOptionItem,
};
