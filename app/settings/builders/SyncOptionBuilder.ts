/*
 * Gathers fields through chained setters and turns them into an option in `build`. The setters
 * write to one shared object, so for the same name the last call wins. A consumer is only
 * remembered until there is an option to register it for.
 */
import type { BaseOption, OptionFields } from '../options/BaseOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import type { MutualConsumer } from '../page/OptionMutualHandler';

export type OptionClass<Option extends BaseOption> = (new () => Option) & Pick<typeof BaseOption, 'create'>;

/**
 * An optional list field such as `X[] | undefined` gives `X`; a field that is no list gives
 * `never`.
 */
type Element<List> = NonNullable<List> extends (infer Entry)[] ? Entry : never;

/** Makes one option, field by field. */
export class SyncOptionBuilder<Option extends BaseOption> {
  private readonly fields: OptionFields<Option> = {};
  private registerConsumer: ((option: Option) => void) | undefined;

  constructor(private readonly optionClass: OptionClass<Option>) {}

  setField<Name extends keyof OptionFields<Option>>(name: Name, value: OptionFields<Option>[Name]): this {
    this.fields[name] = value;
    return this;
  }

  setFields(fields: OptionFields<Option>): this {
    Object.assign(this.fields, fields);
    return this;
  }

  /** Makes the elements of a list field; without a list the field stays as it is. */
  setArray<Name extends keyof OptionFields<Option>, Data>(
    name: Name,
    list: readonly Data[] | null | undefined,
    mapper: (entry: { data: Data; index: number }) => Element<OptionFields<Option>[Name]>,
  ): this {
    // Null and undefined end here, while an empty list goes on and sets the field to `[]`.
    if (!Array.isArray(list)) return this;
    const elements = (list as readonly Data[]).map((data, index) => mapper({ data, index }));
    return this.setField(name, elements as OptionFields<Option>[Name]);
  }

  /** Who decides on what the user does to the option. */
  registerMutualConsumer(controller: BaseSettingController, consumer: MutualConsumer<Option>): this {
    // Kept for `build`, since the handler needs the option itself; a second call replaces the
    // first consumer.
    this.registerConsumer = (option) => controller.mutualHandler.registerOptionMutualConsumer(option, consumer);
    return this;
  }

  build(): Option {
    const option = this.optionClass.create<Option>(this.fields);
    this.registerConsumer?.(option);
    return option;
  }
}
