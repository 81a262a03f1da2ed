import type { ColorValue } from 'react-native';
import { type SettingId, settingId } from '@/domain/deviceSettings/SettingId';
import { deepClone } from './deepValues';
import type { Condition } from './whenSetting';

/** Top left, top right, bottom right, bottom left. */
export type BorderRadii = [number?, number?, number?, number?];

/** Takes the fields that the record declares; a given value counts also when it is empty. */
function assignDeclared<T extends object>(record: T, fields: object): T {
  for (const [name, value] of Object.entries(fields)) {
    if (Object.hasOwn(record, name)) Object.assign(record, { [name]: value });
  }
  return record;
}

/** How an option looks. */
export class Style {
  backgroundColor: ColorValue | undefined = undefined;
  /** Corners that keep their radius wherever the option stands in its group. */
  fixBorderRadii: BorderRadii | undefined = undefined;

  static create<S extends Style>(this: new () => S, fields: Partial<S> = {}): S {
    return assignDeclared(new this(), fields);
  }
}

/** A function of an option. An option with one still counts as an option of any value. */
export type Convertor<Option, Result> = { convert(option: Option): Result }['convert'];

/** What an option can be made of. */
export type OptionFields<Option extends BaseOption> = Partial<
  Omit<Option, 'key' | 'checkId' | 'toJSON' | 'isCustomId' | 'newRefreshableOption'>
>;

export type OptionClass<Option extends BaseOption> = (new () => Option) & Pick<typeof BaseOption, 'create'>;

/** Random digits, and the time: two keys of the same millisecond differ too. */
export const randomKey = (): string => Math.random().toString(36).slice(2, 8) + Date.now().toString(36);

const AUTOMATIC = 'auto_';

/**
 * One piece of a setting page: what it is, which setting of the server it stands for and what it shows. Options only
 * carry data. Every class declares its fields with their defaults, `= undefined` where there is none.
 */
export class BaseOption<Value = unknown, Ext = unknown> {
  /** An `OptionViewType`, or a number of the page's own. */
  viewType = -1;
  viewStyle: Style | undefined = undefined;
  /** Who the option is on the page: a new key makes its item anew. */
  key = randomKey();
  /** The setting that the option shows; without one it gets an id of its own. */
  id: SettingId<Value> = settingId<Value>('');
  value: Value | undefined = undefined;
  /** What else the page wants to know of the option. */
  ext: Ext | undefined = undefined;
  /** What a press on the option reports. */
  mutualEvent: string | undefined = undefined;
  visible = true;
  /** Makes the option visible only while another setting fits. */
  visibleWhen: Condition | undefined = undefined;
  /** Rows above it are still on their way, and would push it down: it comes with them. */
  isHeldBack = false;
  /** The device hasn't applied the value yet. */
  waitApply: boolean | undefined = undefined;
  /** More settings whose waiting state the option shows, such as those of the page it leads to. */
  concatWaitApplyIds: SettingId[] | undefined = undefined;
  /** The value is still being read, or could not be: nothing is shown in its place. */
  isValueUnknown = false;

  static create<Option extends BaseOption>(this: new () => Option, fields: OptionFields<Option> = {}): Option {
    const option = new this();
    const { key } = option;
    assignDeclared(option, fields);
    option.key = key;
    option.checkId();
    return option;
  }

  checkId(): void {
    if (typeof this.id !== 'string' || !this.id) this.id = settingId(AUTOMATIC + randomKey());
  }

  /** Whether the option stands for a setting of the server. */
  isCustomId(): boolean {
    return !this.id.startsWith(AUTOMATIC);
  }

  toJSON(): object {
    const { viewStyle: _viewStyle, ...fields } = this;
    return fields;
  }

  /** A copy that is drawn anew. */
  newRefreshableOption(): this {
    return deepClone(this, (_option, name, copy) => (name === 'key' ? randomKey() : copy));
  }
}
