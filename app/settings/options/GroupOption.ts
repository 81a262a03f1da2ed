import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { BaseOption, Style } from './BaseOption';
import type { TitleButtonOption } from './TitleButtonOption';

/** Lengths in units of the design drawing. */
export class GroupStyle extends Style {
  /** The gap between items both ways, where the two below say nothing. A group without one is a joined block. */
  itemSparator: number | undefined = undefined;
  /** Between the rows. */
  itemColumnSeparator: number | undefined = undefined;
  /** Between the items of one row. */
  itemRowSeparator: number | undefined = undefined;
  /** Lines between the rows of a joined block. */
  showItemLine = true;
  itemBorderRadius = 12;
  rootPaddingTop = 15;
  rootPaddingBottom = 45;
}

/** Options that stand together. */
export class GroupOption<Value = unknown, Ext = unknown> extends BaseOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.Group;
  override viewStyle: GroupStyle | undefined = new GroupStyle();
  title = '';
  /** At the right end of the title. */
  titleButton: TitleButtonOption | undefined = undefined;
  children: BaseOption[] | undefined = undefined;
  numColumns: number | undefined = undefined;
  horizontal: boolean | undefined = undefined;
  canRefresh: boolean | undefined = undefined;
  canLoadMore: boolean | undefined = undefined;
  showEmptyView: boolean | undefined = undefined;

  pushChild(option: BaseOption): void {
    (this.children ??= []).push(option);
  }
}
