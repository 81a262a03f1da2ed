import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import type { MaskEntry } from '@/widgets/books/BookRecord';
import { DefOption } from './DefOption';

/** The textbook that the child learns with. */
export class LearningTextBookOption<Value = unknown, Ext = unknown> extends DefOption<Value, Ext> {
  override viewType: number = SettingEnums.OptionViewType.LearningTextBookOption;
  /** Corner tags of the cover. */
  mask: MaskEntry[] = [];
}
