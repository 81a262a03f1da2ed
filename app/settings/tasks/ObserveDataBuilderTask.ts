/*
 * Joins two results that the page loads for all its options: the values and the lists of choices.
 * The task finds both loading tasks once all are collected, and names its type to the one for the
 * choices. It runs after them, picks out what belongs to its own option and passes that to the
 * callback.
 */
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import type { BaseOption } from '../options/BaseOption';
import type { SettingGroupOptionItemEntity } from '../records/SettingGroupOptionsEntity';
import type { OptionType } from '../values/optionTypes';
import { BuilderTask } from './BuilderTask';
import { TraverseOptionsBuilderTask } from './TraverseOptionsBuilderTask';
import { TraverseValueBuilderTask } from './TraverseValueBuilderTask';

export interface ObserveData {
  value: SettingValueEntity | undefined;
  /** The server's choices, the current one selected. */
  options: SettingGroupOptionItemEntity[];
}

/** Hands an option its value together with the choices that the server offers for it. */
export class ObserveDataBuilderTask<Option extends BaseOption = BaseOption> extends BuilderTask<void> {
  /**
   * While the page opens, options below this one are held back until the task has run, as its
   * choices may change the height.
   */
  override readonly makesRows = true;
  private valueTask: TraverseValueBuilderTask | undefined;
  private optionsTask: TraverseOptionsBuilderTask | undefined;
  private observeData: ObserveData | undefined;

  constructor(
    private readonly optionType: OptionType,
    private readonly callback: (option: Option, data: ObserveData) => void,
  ) {
    super('Dynamic');
  }

  getObserveData(): ObserveData | undefined {
    return this.observeData;
  }

  override onCollectedAllTask(tasks: BuilderTask[]): void {
    for (const task of tasks) {
      if (task instanceof TraverseOptionsBuilderTask) {
        this.optionsTask = task;
        task.addType(this.optionType);
      } else if (task instanceof TraverseValueBuilderTask) this.valueTask = task;
      else continue;
      // Makes the executor wait for both; if either fails, this task doesn't run and the option
      // stays as it is.
      this.addPreTask(task);
    }
    if (!this.valueTask) throw new Error('缺少前置任务TraverseValueBuilderTask');
    if (!this.optionsTask) throw new Error('缺少前置任务TraverseOptionsBuilderTask');
  }

  /**
   * Nothing to load here: the linked tasks hold the data by now.
   */
  protected async run(): Promise<void> {}

  protected override onExecuted(): void {
    if (!this.option) return;
    const value = SettingValueEntity.find(this.valueTask?.data, this.option.id);
    const list = this.optionsTask?.data?.find(({ optionType }) => optionType === this.optionType);
    // Selects anew on each run, since the value may have changed while the list is the same.
    // Without a list for this type the option gets no choices, but still its value.
    list?.select(value?.value);
    this.observeData = { value, options: list?.options ?? [] };
    this.callback(this.option as Option, this.observeData);
  }
}
