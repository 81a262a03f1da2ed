import type { Mutual } from '../items/OptionEvents';
import { BaseOption, type OptionFields } from '../options/BaseOption';
import { CheckableGroupOption } from '../options/CheckableGroupOption';
import { CheckableOption, ImageCheckableOption } from '../options/CheckableOption';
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

type ChoicesFields<Value> = OptionFields<CheckableGroupOption<Value>> & {
  id: SettingId<Value>;
  /** The server's list of choices. */
  optionType: OptionType;
  /** The choices are picture cards, two in a row. */
  areCards?: boolean;
};

const standApart = () => GroupStyle.create({ itemSparator: 15 });

/**
 * The rows that most setting pages are made of. A row with an `id` reads its value, follows it when another page changes
 * it, writes what the user changes, and says while the device hasn't applied it.
 */
export class SettingRows {
  constructor(private readonly page: BaseSettingController) {}

  /** Writes the option's new value. */
  readonly save: MutualConsumer = ({ option }) => this.page.netUtils.setSettingIntoNet(option);

  /** Writes the value of the entry that was chosen. */
  readonly saveChoice = <Value>({ option }: Mutual<CheckableGroupOption<Value>>): boolean | Promise<boolean> => {
    const value = option.getCheckedChild()?.value;
    return value !== undefined && this.page.netUtils.setSettingIntoNet([{ id: option.id, value }]);
  };

  /** Shows rows and groups as the page, each a card of its own, and reads their values. */
  show(...rows: Row[]): Promise<TaskExecutor> {
    const children = new ChildrenBuilderTask(...rows.map(toPair));
    const root = OptionBuilder.asyncBuilder(GroupOption)
      .setField('viewStyle', standApart())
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

  /** A row that does something when it is pressed, such as opening a picker. It shows what the page then writes. */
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

  /**
   * A list of which one entry is chosen; the server offers the entries. Each entry's `ext` is its picture. `consumer` is
   * for a list that does more than write its setting.
   */
  choices<Value extends ChoiceValue>(
    { optionType, areCards = false, ...fields }: ChoicesFields<Value>,
    consumer: MutualConsumer<CheckableGroupOption<Value>> = this.saveChoice,
  ): OptionTaskPair {
    const RowOption = areCards ? ImageCheckableOption : CheckableOption;
    return OptionBuilder.asyncBuilder(CheckableGroupOption<Value>)
      .setFields({ ...(areCards && { numColumns: 2, viewStyle: standApart() }), ...fields })
      .addAsyncTask(
        new ObserveDataBuilderTask<CheckableGroupOption<Value>>(optionType, (group, { options }) => {
          const known = group.children ?? [];
          group.children = options.map(({ name, value, iconUrl, tips, isSelected: isChecked }) => {
            const icon = areCards ? iconUrl : undefined;
            const changes = { name, icon, ext: iconUrl, subName: tips, isChecked };
            const row = known.find((child) => child.value === value);
            // Rows that stay are not drawn again.
            return row
              ? Object.assign(row, changes)
              : RowOption.create<CheckableOption<Value>>({ ...changes, value: value as Value });
          });
        }),
      )
      .registerMutualConsumer(this.page, consumer)
      .asyncBuild();
  }

  /** Leads to the guide of this code. */
  guide(code: GuideCode): BaseOption {
    return this.page.netUtils.createGuideGuideJump(code);
  }
}
