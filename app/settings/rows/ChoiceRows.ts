import { confirm } from '@/widgets/flows/confirm';
import type { BaseOption, OptionClass, OptionFields } from '../options/BaseOption';
import { CheckableGroupOption } from '../options/CheckableGroupOption';
import { CheckableOption, ImageCheckableOption } from '../options/CheckableOption';
import { GroupStyle } from '../options/GroupOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import type { MutualConsumer } from '../page/OptionMutualHandler';
import { ObserveDataBuilderTask } from '../tasks/ObserveDataBuilderTask';
import type { OptionType } from '../values/optionTypes';
import type { Choice } from './askOnPage';
import type { Row, RowFields, Target } from './Row';

/** A choice as a row: `tips` stand under it, and its picture is shown on a card or above the page. */
export interface ChoiceRow<Value> extends Choice<Value> {
  tips?: string;
  iconUrl?: string;
}

export type ChoicesFields<Value, Choice> = RowFields<CheckableGroupOption<Value, Choice>, Value> & {
  /** The name of a list that the server has, or the page's own list. */
  choices: OptionType | readonly ChoiceRow<Choice>[];
  /** The choices are picture cards, two in a row. */
  areCards?: boolean;
  /** The picture of what is chosen stands above the page. */
  hasPicture?: boolean;
  /** Each choice has its picture before its name. */
  hasIcons?: boolean;
  /** Asked before the choice changes. */
  question?: (name: string) => string;
};

/** Lists of which the user chooses one entry, or several. */
export class ChoiceRows {
  constructor(protected readonly page: BaseSettingController) {}

  /** An option, and who answers whether what the user does to it holds. */
  protected make<Option extends BaseOption>(
    optionClass: OptionClass<Option>,
    fields: OptionFields<Option>,
    consumer: MutualConsumer<Option>,
  ): Option {
    const option = optionClass.create<Option>(fields);
    this.page.mutualHandler.registerOptionMutualConsumer(option, consumer);
    return option;
  }

  protected async save<Value>({ write, needsLock }: Target<Value>, { id }: BaseOption, value: Value): Promise<boolean> {
    const { netUtils } = this.page;
    if (needsLock && !(await netUtils.checkHasParentGuardLock(this.page))) return false;
    return write ? write(value) : netUtils.setSettingIntoNet([{ id, value }]);
  }

  /** One entry is chosen. */
  choices<Value>(fields: ChoicesFields<Value, Value>): Row {
    return this.list(fields);
  }

  /** Any number of entries is chosen; the value is the list of theirs. */
  severalChoices<Value>(fields: ChoicesFields<Value[], Value>): Row {
    return this.list({ isMultiMode: true, ...fields });
  }

  private list<Value, Choice>({
    choices,
    areCards = false,
    hasPicture = false,
    hasIcons = areCards,
    question,
    write,
    needsLock,
    ...fields
  }: ChoicesFields<Value, Choice>): Row {
    const RowOption = areCards ? ImageCheckableOption : CheckableOption;
    const fill = (group: CheckableGroupOption<Value, Choice>, list: readonly ChoiceRow<Choice>[]): void => {
      const known = group.children ?? [];
      group.children = list.map(({ name, value, tips, iconUrl }) => {
        const changes = { name, remark: tips, icon: hasIcons ? iconUrl : undefined, ext: iconUrl };
        const row = known.find((child) => child.value === value);
        // Rows that stay are not drawn again.
        return row ? Object.assign(row, changes) : RowOption.create<CheckableOption<Choice>>({ ...changes, value });
      });
      group.checkChosen();
      if (hasPicture) this.page.showPicture(group.getCheckedChild()?.ext as string | undefined);
    };

    const cards = areCards && { numColumns: 2, viewStyle: GroupStyle.create({ itemSparator: 15 }) };
    const group = this.make(
      CheckableGroupOption<Value, Choice>,
      { ...cards, asksFirst: !!question, ...(fields as OptionFields<CheckableGroupOption<Value, Choice>>) },
      async ({ option }) => {
        const { value } = option;
        if (value === undefined) return false;
        if (question && !(await confirm(this.page, question(option.getCheckedChild()?.name ?? '')))) return false;
        return this.save({ write, needsLock }, option, value);
      },
    );
    if (typeof choices !== 'string') {
      fill(group, choices);
      return group;
    }
    const task = new ObserveDataBuilderTask<typeof group>(choices, (option, { options }) =>
      fill(option, options as unknown as ChoiceRow<Choice>[]),
    );
    return { option: group, task };
  }
}
