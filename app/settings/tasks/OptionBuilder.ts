/*
 * Gathers an option's fields and tasks in chained calls and creates the option only at the end.
 * `asyncBuild` pairs it with one static task that holds the added ones, and `executeTask` gives
 * that pair to an executor, which prepares the tasks with the option and runs them.
 */
import type { BaseOption, OptionClass, OptionFields, Style } from '../options/BaseOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import type { MutualConsumer } from '../page/OptionMutualHandler';
import type { BuilderTask } from './BuilderTask';
import type { OptionTaskPair } from './ChildrenBuilderTask';
import { StaticBuilderTask } from './StaticBuilderTask';
import { TaskExecutor } from './TaskExecutor';

/**
 * The type of one entry of a list field, also when the field may be missing: `string[] |
 * undefined` gives `string`. A field that is no list gives `never`, so a mapper for it doesn't
 * compile.
 */
type Element<List> = NonNullable<List> extends (infer Entry)[] ? Entry : never;

/** Collects the fields of an option and the tasks that fill it in. */
class AsyncOptionBuilder<Option extends BaseOption> {
  private readonly fields: OptionFields<Option> = {};
  private readonly task = new StaticBuilderTask();
  /**
   * Kept until `build`, because the consumer is registered for an option that doesn't exist yet. A
   * second registration replaces the first.
   */
  private register: ((option: Option) => void) | undefined;

  constructor(private readonly optionClass: OptionClass<Option>) {}

  setField<Name extends keyof OptionFields<Option>>(name: Name, value: OptionFields<Option>[Name]): this {
    this.fields[name] = value;
    return this;
  }

  /** Makes the elements of a list field; without a list the field stays as it is. */
  setArray<Name extends keyof OptionFields<Option>, Data>(
    name: Name,
    list: readonly Data[] | null | undefined,
    mapper: (entry: { data: Data; index: number }) => Element<OptionFields<Option>[Name]>,
  ): this {
    // An empty list still sets the field, to an empty list; only null or undefined leaves it
    // alone.
    const elements = list?.map((data, index) => mapper({ data, index }));
    return elements ? this.setField(name, elements as OptionFields<Option>[Name]) : this;
  }

  registerMutualConsumer({ mutualHandler }: BaseSettingController, consumer: MutualConsumer<Option>): this {
    this.register = (option) => mutualHandler.registerOptionMutualConsumer(option, consumer);
    return this;
  }

  addAsyncTask(task: BuilderTask): this {
    this.task.addSubTask(task);
    return this;
  }

  build(): Option {
    // Each call creates an option from the fields set so far, so set them all before this.
    const option = this.optionClass.create<Option>(this.fields);
    this.register?.(option);
    return option;
  }

  asyncBuild(): OptionTaskPair<Option> {
    return { option: this.build(), task: this.task };
  }

  /** Shows the option as the page, and loads what belongs to it. */
  executeTask(controller: BaseSettingController, showWait = false): Promise<TaskExecutor> {
    // The promise settles after the first pass. A task that fails while running doesn't reject it;
    // the executor notes the failure for the page.
    return new TaskExecutor(controller, this.asyncBuild()).start(showWait);
  }
}

/**
 * A style class that can be made without arguments and has the static `create`, which is what
 * `build` uses.
 */
type StyleClass<S extends Style> = (new () => S) & Pick<typeof Style, 'create'>;

class StyleBuilder<S extends Style> {
  private readonly fields: Partial<S> = {};

  constructor(private readonly styleClass: StyleClass<S>) {}

  setField<Name extends keyof S>(name: Name, value: S[Name]): this {
    this.fields[name] = value;
    return this;
  }

  build(): S {
    return this.styleClass.create<S>(this.fields);
  }
}

/**
 * Serves under both names below, so either builder can end with `build` or `asyncBuild`. Tasks
 * added before a plain `build` are not handed out.
 */
const builderOf = <Option extends BaseOption>(optionClass: OptionClass<Option>) => new AsyncOptionBuilder(optionClass);

/** Makes options field by field. Pages have `SettingRows` for that. */
export const OptionBuilder = {
  builder: builderOf,
  asyncBuilder: builderOf,
  styleBuilder: <S extends Style>(styleClass: StyleClass<S>) => new StyleBuilder(styleClass),
};
