import type { ImageName } from '@/resources/images';
import { SortableOption } from './SortableOption';

/** A row that is moved between what is shown and what is hidden, by a plus or a minus. */
export class AddRemoveSortableOption<Value = unknown, Ext = unknown> extends SortableOption<Value, Ext> {
  override showLeft: boolean | undefined = true;
  /** What a press on the icon does. */
  mutableType: 'add' | 'remove' | undefined = undefined;

  override getLeftIcon(): ImageName | undefined {
    if (!this.mutableType) return undefined;
    return this.mutableType === 'add' ? 'icon_setting_add.png' : 'icon_setting_delete.png';
  }
}

/** The same with an eye. */
export class ShowHideSortableOption<Value = unknown, Ext = unknown> extends SortableOption<Value, Ext> {
  override showLeft: boolean | undefined = true;
  /** What a press on the icon does; the icon shows how it is now. */
  mutableType: 'show' | 'hide' | undefined = undefined;

  override getLeftIcon(): ImageName | undefined {
    if (!this.mutableType) return undefined;
    return this.mutableType === 'show' ? 'icon_setting_hide.png' : 'icon_setting_show.png';
  }
}
