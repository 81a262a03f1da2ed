import { formatAllowance } from '@/domain/deviceSettings/lengthTexts';
import type { Jump } from '@/framework/jumps/AppRoutes';
import { pickChoice } from '@/widgets/pickers/pickChoice';
import { pickDuration } from '@/widgets/pickers/pickDuration';
import { pickTimeOfDay, type TimeOfDayOptions } from '@/widgets/pickers/pickTimeOfDay';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import type { Mutual } from '../items/OptionEvents';
import type { BaseOption, OptionClass, OptionFields } from '../options/BaseOption';
import { ClickableOption } from '../options/ClickableOption';
import { GroupOption, GroupStyle } from '../options/GroupOption';
import { JumpOption } from '../options/JumpOption';
import { NothingOption } from '../options/NothingOption';
import { SwitchOption } from '../options/SwitchOption';
import { TitleButtonOption } from '../options/TitleButtonOption';
import { ChildrenBuilderTask } from '../tasks/ChildrenBuilderTask';
import { FutureBuilderTask } from '../tasks/FutureBuilderTask';
import { type ObserveData, ObserveDataBuilderTask } from '../tasks/ObserveDataBuilderTask';
import { type RowSource, RowsBuilderTask } from '../tasks/RowsBuilderTask';
import { StaticBuilderTask } from '../tasks/StaticBuilderTask';
import { TaskExecutor } from '../tasks/TaskExecutor';
import { TraverseOptionsBuilderTask } from '../tasks/TraverseOptionsBuilderTask';
import { TraverseValueBuilderTask } from '../tasks/TraverseValueBuilderTask';
import type { GuideCode, SettingImage } from '../values/guides';
import type { OptionType } from '../values/optionTypes';
import { askOnPage, type Choice } from './askOnPage';
import { ChoiceRows } from './ChoiceRows';
import { needsChoices, type Row, type RowFields, toOptions } from './Row';

/** A row that asks for its new value when it is pressed. */
type AskingFields<Value> = RowFields<ClickableOption<Value>, Value> & {
  /** What the row shows of its value; without it the value itself. */
  text?: (value: Value) => string | string[];
  /** Stands there while nothing is set. */
  emptyText?: string;
};

const groupOfCards = () => GroupOption.create({ viewStyle: GroupStyle.create({ itemSparator: 15 }) });

const isSame = (one: unknown, other: unknown): boolean => String(one) === String(other);

/**
 * The rows that setting pages are made of. A row with an `id` reads its value, follows it when another page changes it,
 * writes what the user changes, and says while the device hasn't applied it. A row without one gets its `value`, and
 * `write` takes the new one; the fields of a `PageRecord` or `Draft` bring both along.
 */
export class SettingRows extends ChoiceRows {
  // ---- The page ----

  /** Shows rows and groups as the page, each a card of its own, and reads their values. */
  show(...rows: Row[]): Promise<TaskExecutor> {
    const { page } = this;
    const children = new ChildrenBuilderTask(...rows);
    const values = new TraverseValueBuilderTask(page);
    const choices = needsChoices(children) ? [new TraverseOptionsBuilderTask(page)] : [];
    const task = new StaticBuilderTask(values, ...choices, children);
    return new TaskExecutor(page, { option: groupOfCards(), task }).start();
  }

  /** The picture above the page. It is no row, but it comes, fails and is loaded again with them. */
  picture(type: SettingImage, ratio?: number): Row {
    const { page } = this;
    page.showPicture(undefined, ratio);
    return this.filled(
      GroupOption.create(),
      () => page.netUtils.readImage(type),
      (_group, address) => page.showPicture(address),
    );
  }

  /** Rows that stand together in one card. */
  group(fields: OptionFields<GroupOption>, ...rows: Row[]): Row {
    return { option: GroupOption.create(fields), task: new ChildrenBuilderTask(...rows) };
  }

  /**
   * Rows that follow from what the page reads itself. They come when all of it is there, and are made anew when any of it
   * changes. `later` is read with it, but not waited for.
   */
  from(sources: RowSource | readonly RowSource[], makeRows: () => readonly Row[], ...later: readonly RowSource[]): Row {
    const { mutualHandler } = this.page;
    const task = new RowsBuilderTask([sources].flat(), later, () => toOptions(makeRows()), mutualHandler);
    return { option: groupOfCards(), task };
  }

  /** A row with something more to show, which the page reads once. */
  filled<Option extends BaseOption, Data>(
    option: Option,
    read: () => Promise<Data>,
    fill: (option: Option, data: Data) => void,
  ): Row {
    return { option, task: FutureBuilderTask.ofStatic(read, fill) };
  }

  // ---- Rows ----

  /** Any option that the user changes in its place, such as a `SliderOption`. */
  option<Option extends BaseOption>(
    optionClass: OptionClass<Option>,
    { write, needsLock, ...fields }: RowFields<Option, NonNullable<Option['value']>>,
    onPress?: () => void,
  ): Option {
    return this.make(optionClass, fields as unknown as OptionFields<Option>, ({ option, mutualEvent }) => {
      if (!onPress || mutualEvent !== option.mutualEvent) {
        return this.save({ write, needsLock }, option, option.value as NonNullable<Option['value']>);
      }
      onPress();
      return true;
    });
  }

  /** With `onPress` a press beside the switch does something else. */
  switch(fields: RowFields<SwitchOption, boolean>, onPress?: () => void): SwitchOption {
    return this.option(SwitchOption, { clickable: !!onPress, ...fields }, onPress);
  }

  /** Leads to another page, and is checked against what that one takes. */
  jump<Value, Code extends string = string, Given = unknown>(
    fields: Omit<OptionFields<JumpOption<Value>>, 'jump'> & { jump?: Jump<Code, Given> },
  ): JumpOption<Value> {
    return JumpOption.create<JumpOption<Value>>(fields as OptionFields<JumpOption<Value>>);
  }

  /** Leads to another page, and shows what is chosen there by the name and picture that the server's list has for it. */
  jumpToChoice<Value>(fields: OptionFields<JumpOption<Value>>, choices: OptionType, { hasPicture = false } = {}): Row {
    const show = (option: JumpOption<Value>, { options }: ObserveData): void => {
      const { name = '去选择', iconUrl } = options.find(({ isSelected }) => isSelected) ?? {};
      Object.assign(option, { valueConvertor: () => name, ...(hasPicture && { icon: iconUrl }) });
    };
    return { option: this.jump(fields), task: new ObserveDataBuilderTask<JumpOption<Value>>(choices, show) };
  }

  /** Leads to the guide of this code. */
  guide(code: GuideCode): BaseOption {
    return this.page.netUtils.createGuideGuideJump(code);
  }

  /** Any option that does something when it, or a button of it, is pressed. */
  button<Option extends BaseOption>(
    optionClass: OptionClass<Option>,
    fields: OptionFields<Option>,
    onPress: (mutual: Mutual<Option>) => void,
  ): Option {
    return this.make(optionClass, fields, (mutual) => {
      onPress(mutual);
      return true;
    });
  }

  click<Value>(fields: OptionFields<ClickableOption<Value>>, onPress: (option: ClickableOption<Value>) => void): Row {
    return this.button(ClickableOption<Value>, fields, ({ option }) => onPress(option));
  }

  /** Stands for a list without entries. */
  nothing(fields: OptionFields<NothingOption>, onPress: () => void = () => {}): Row {
    return this.button(NothingOption, fields, onPress);
  }

  /** For the `titleButton` of a group. */
  titleButton(fields: OptionFields<TitleButtonOption>, onPress: () => void): TitleButtonOption {
    return this.button(TitleButtonOption, fields, onPress);
  }

  // ---- Rows that ask for their value ----

  /** `ask` answers the new value, or nothing when the user leaves it as it is. */
  ask<Value>(
    { text, emptyText = '去选择', write, needsLock, ...fields }: AskingFields<Value>,
    ask: (value: Value | undefined, title: string) => Promise<Value | undefined>,
  ): Row {
    const run = async (option: ClickableOption<Value>): Promise<void> => {
      const value = await ask(option.value, option.name);
      if (value === undefined || isSame(value, option.value)) return;
      await this.save({ write, needsLock }, option, value);
    };
    const valueConvertor = ({ value }: { value: Value | undefined }) =>
      value === undefined || value === '' ? emptyText : (text?.(value) ?? String(value));
    return this.click<Value>({ valueConvertor, ...(fields as OptionFields<ClickableOption<Value>>) }, (option) => {
      // What isn't known can't be changed from here.
      if (!option.isValueUnknown) void run(option);
    });
  }

  /** One of a few values, chosen in a picker. A value that isn't among them is shown by `text`. */
  pick<Value>({ choices, ...fields }: AskingFields<Value> & { choices: readonly Choice<Value>[] }): Row {
    const labels = choices.map(({ name, value }) => ({ label: name, value }));
    const text = (value: Value) =>
      choices.find((choice) => isSame(choice.value, value))?.name ?? fields.text?.(value) ?? '';
    return this.ask<Value>({ ...fields, text }, (value, title) =>
      pickChoice(this.page, { title, choices: labels, value }),
    );
  }

  /** One of several values, chosen on a page of its own. The list may come from the server. */
  pickOnPage<Value>({
    choices,
    ...fields
  }: AskingFields<Value> & { choices: readonly Choice<Value>[] | (() => Promise<readonly Choice<Value>[]>) }) {
    return this.ask<Value>(fields, async (value) => {
      const list = typeof choices === 'function' ? await this.page.callWithWait(choices) : choices;
      return list && askOnPage(this.page, list, value);
    });
  }

  /** A time of day, in seconds after midnight. */
  time({ hours, refuse, ...fields }: AskingFields<number> & Pick<TimeOfDayOptions, 'hours' | 'refuse'>) {
    return this.ask<number>({ emptyText: '去设置', text: formatTimeOfDay, ...fields }, (value, title) =>
      pickTimeOfDay(this.page, { title, value, hours, refuse }),
    );
  }

  /** A length of time above 0, in seconds. */
  duration(fields: AskingFields<number> & { pickerTitle?: string }): Row {
    const { pickerTitle, ...others } = fields;
    return this.ask<number>({ emptyText: '去设置', text: formatAllowance, ...others }, (value, name) =>
      pickDuration(this.page, { title: pickerTitle ?? name, value, refuseZero: '使用时长不能为0' }),
    );
  }
}
