/*
 * Ties one option to the shared reading of values: the task waits for the TraverseValueBuilderTask
 * among the collected tasks, then finds its own option's id in that task's data and passes the
 * entity to the callback.
 */
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import type { BaseOption } from '../options/BaseOption';
import { BuilderTask } from './BuilderTask';
import { TraverseValueBuilderTask } from './TraverseValueBuilderTask';

type ValueOf<Option> = Option extends BaseOption<infer Value> ? SettingValueEntity<Value> : SettingValueEntity;

/** Hands an option its value, for options that show it in their own way. */
export class ValueBuilderTask<Option extends BaseOption = BaseOption> extends BuilderTask<void> {
  private valueTask: TraverseValueBuilderTask | undefined;
  private value: ValueOf<Option> | undefined;

  constructor(
    private readonly callback: (option: Option, value: ValueOf<Option>, valueTask: TraverseValueBuilderTask) => void,
  ) {
    super('Dynamic');
  }

  getValue(): ValueOf<Option> | undefined {
    return this.value;
  }

  override onCollectedAllTask(tasks: BuilderTask[]): void {
    for (const task of tasks) {
      if (!(task instanceof TraverseValueBuilderTask)) continue;
      this.valueTask = task;
      this.addPreTask(task);
    }
    if (!this.valueTask) throw new Error('缺少前置任务TraverseValueBuilderTask');
  }

  /**
   * Nothing is fetched here, since the pre-task does the reading; onExecuted takes the result from
   * it.
   */
  protected async run(): Promise<void> {}

  protected override onExecuted(): void {
    const { option, valueTask } = this;
    if (!option || !valueTask) return;
    this.value = SettingValueEntity.find(valueTask.data, option.id) as ValueOf<Option> | undefined;
    // Without an entity for the option's id the callback isn't called, and the option stays as it
    // was built.
    if (this.value) this.callback(option as Option, this.value, valueTask);
  }
}
