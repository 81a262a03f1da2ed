import { BaseOption, type OptionFields } from '../options/BaseOption';
import { CheckableGroupOption } from '../options/CheckableGroupOption';
import { CheckableOption } from '../options/CheckableOption';
import { ClickableOption } from '../options/ClickableOption';
import { GroupOption, GroupStyle } from '../options/GroupOption';
import { JumpOption } from '../options/JumpOption';
import type { ChoiceValue } from '../options/OptionID';
import type { SettingId } from '../options/SettingId';
import { SwitchOption } from '../options/SwitchOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import type { MutualConsumer } from '../page/OptionMutualHandler';
import type { BuilderTask } from '../tasks/BuilderTask';
import { ChildrenBuilderTask, type MaybePair } from '../tasks/ChildrenBuilderTask';
import { ObserveDataBuilderTask } from '../tasks/ObserveDataBuilderTask';
import { StaticBuilderTask } from '../tasks/StaticBuilderTask';
import { TraverseOptionsBuilderTask } from '../tasks/TraverseOptionsBuilderTask';
import { TraverseValueBuilderTask } from '../tasks/TraverseValueBuilderTask';
import type { GuideCode } from '../values/guides';
import type { OptionType } from '../values/optionTypes';
import { OptionBuilder } from './OptionBuilder';
import type { OptionTaskPair } from './OptionTaskPair';
import type { TaskExecutor } from './TaskExecutor';

/** A row, or an option without tasks, or nothing for a row that this device doesn't have. */
type Row = MaybePair | BaseOption;

const toPair = (row: Row): MaybePair =>
  row instanceof BaseOption ? { option: row, task: new StaticBuilderTask() } : row;

const needsChoices = (task: BuilderTask): boolean =>
  task instanceof ObserveDataBuilderTask || task.subTasks.some(needsChoices);

interface ServerChoices<Value extends ChoiceValue> {
  id: SettingId<Value>;
  /** The server's list of choices. */
  optionType: OptionType;
  title?: string;
}

/**
 * The rows that most setting pages are made of. A row with an `id` reads its value, follows it when another page changes
 * it, writes what the user changes, and says while the device hasn't applied it.
 */
export class SettingRows {
  constructor(private readonly page: BaseSettingController) {}

  /** Writes the option's new value. */
  readonly save: MutualConsumer = ({ option }) => this.page.netUtils.setSettingIntoNet(option);

  /** Shows rows and groups as the page, each a card of its own, and reads their values. */
  show(...rows: Row[]): Promise<TaskExecutor> {
    const children = new ChildrenBuilderTask(...rows.map(toPair));
    const root = OptionBuilder.asyncBuilder(GroupOption)
      .setField('viewStyle', GroupStyle.create({ itemSparator: 15 }))
      .addAsyncTask(new TraverseValueBuilderTask(this.page));
    if (needsChoices(children)) root.addAsyncTask(new TraverseOptionsBuilderTask(this.page));
    return root.addAsyncTask(children).executeTask(this.page);
  }

  /** Rows that stand together in one card. */
  group(fields: OptionFields<GroupOption>, ...rows: Row[]): OptionTaskPair {
    return OptionBuilder.asyncBuilder(GroupOption)
      .setFields(fields)
      .addAsyncTask(new ChildrenBuilderTask(...rows.map(toPair)))
      .asyncBuild();
  }

  /** A switch. `consumer` is for one that does more than write its setting. */
  switch(fields: OptionFields<SwitchOption>, consumer: MutualConsumer<SwitchOption> = this.save): OptionTaskPair {
    return OptionBuilder.asyncBuilder(SwitchOption)
      .setFields(fields)
      .registerMutualConsumer(this.page, consumer)
      .asyncBuild();
  }

  /** A row that leads to another page. */
  jump<Value>(fields: OptionFields<JumpOption<Value>>): OptionTaskPair {
    return OptionBuilder.asyncBuilder(JumpOption<Value>)
      .setFields(fields)
      .asyncBuild();
  }

  /** A row that does something when it is pressed, such as opening a picker. */
  click<Value>(
    fields: OptionFields<ClickableOption<Value>>,
    onPress: (option: ClickableOption<Value>) => void,
  ): OptionTaskPair {
    const consumer: MutualConsumer<ClickableOption<Value>> = ({ option }) => {
      onPress(option);
      return true;
    };
    return OptionBuilder.asyncBuilder(ClickableOption<Value>)
      .setFields(fields)
      .registerMutualConsumer(this.page, consumer)
      .asyncBuild();
  }

  /** A list of which one entry is chosen; the server offers the entries. */
  choices<Value extends ChoiceValue>({ optionType, ...fields }: ServerChoices<Value>): OptionTaskPair {
    type Choices = CheckableGroupOption<Value>;
    const { netUtils } = this.page;
    return OptionBuilder.asyncBuilder(CheckableGroupOption<Value>)
      .setFields(fields)
      .addAsyncTask(
        new ObserveDataBuilderTask<Choices>(optionType, (group, { options }) => {
          const known = group.children ?? [];
          group.children = options.map(({ name, value, isSelected: isChecked }) => {
            const row = known.find((child) => child.value === value);
            // Rows that stay are not drawn again.
            return row
              ? Object.assign(row, { name, isChecked })
              : CheckableOption.create<CheckableOption<Value>>({ name, value: value as Value, isChecked });
          });
        }),
      )
      .registerMutualConsumer(this.page, ({ option }) => {
        const value = option.getCheckedChild()?.value;
        return value !== undefined && netUtils.setSettingIntoNet([{ id: fields.id, value }]);
      })
      .asyncBuild();
  }

  /** Leads to the guide of this code. */
  guide(code: GuideCode): BaseOption {
    return this.page.netUtils.createGuideGuideJump(code);
  }
}
