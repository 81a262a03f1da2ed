import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { ImageName } from '@/resources/images';
import { DefOption } from './DefOption';

/** A row of a draggable group. */
export class SortableOption<Value = unknown, Ext = unknown> extends DefOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.SortableOption;
  showLeft: boolean | undefined = undefined;
  /** The handle that the row is dragged by. */
  showRight = true;
  /** The row can be moved; otherwise it keeps its place. */
  sortable = true;

  getLeftIcon(): ImageName | undefined {
    return undefined;
  }
}
