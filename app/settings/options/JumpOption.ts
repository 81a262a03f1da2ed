import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { JumpRecord } from '@/framework/host';
import type { Convertor } from './BaseOption';
import { ClickableOption } from './ClickableOption';

type Jump = JumpRecord | undefined;

/** A row that leads to another page. */
export class JumpOption<Value = unknown, Ext = unknown> extends ClickableOption<Value, Ext> {
  override mutualEvent: string | undefined = SettingEnums.OptionMutual.NavigationJump;
  jump: Jump = undefined;
  /** Finds the jump when the row is pressed; it may also open a page itself and answer nothing. */
  jumpConvertor: Convertor<JumpOption<Value, Ext>, Jump | Promise<Jump>> | undefined = undefined;
}

/** A row with a number in a red bubble; 0 shows none. */
export class BadgeJumpOption<Value = unknown, Ext = unknown> extends JumpOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.BadgeJumpOption;
  count = 0;
}
