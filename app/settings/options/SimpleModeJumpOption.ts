import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { JumpOption } from './JumpOption';

interface RowButton {
  name: string;
  /** What a press on it reports; without it the press is one on the row. */
  mutualEvent?: string;
}

/** A row that leads to a page, with buttons for what else can be done with its content. */
export class SimpleModeJumpOption<Value = unknown, Ext = unknown> extends JumpOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.SimpleModeJumpOption;
  buttons: readonly RowButton[] = [];
}
