/*
 * Gives a group its defaults for dragging, with one height that stands for all its rows.
 */
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { GroupOption } from './GroupOption';

/**
 * Declared outside the class so that the static and the instance default share one number.
 */
const CHILDREN_HEIGHT_DEFAULT = 57;

/** Rows that the user sorts. */
export class DraggableGroupOption<Value = unknown, Ext = unknown> extends GroupOption<Value, Ext> {
  static readonly CHILDREN_HEIGHT_DEFAULT = CHILDREN_HEIGHT_DEFAULT;
  static readonly CHILDREN_HEIGHT_HAS_ICON = 76;

  override viewType: number = SettingEnums.OptionViewType.DraggableGroup;
  override mutualEvent: string | undefined = SettingEnums.OptionMutual.DragGroupEnd;
  childrenHeight = CHILDREN_HEIGHT_DEFAULT;
  sortable = true;
}
