import type { BaseOption } from '../options/BaseOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import type { BuilderTask, Fits } from '../tasks/BuilderTask';
import { StaticBuilderTask } from '../tasks/StaticBuilderTask';
import { BuilderConfig } from './BuilderConfig';
import type { OptionTaskPair } from './OptionTaskPair';
import { SyncOptionBuilder } from './SyncOptionBuilder';
import { TaskExecutor } from './TaskExecutor';

/** Makes an option together with the tasks that fill it in. */
export class AsyncOptionBuilder<Option extends BaseOption> extends SyncOptionBuilder<Option> {
  private readonly container = new StaticBuilderTask();

  addAsyncTask(task: BuilderTask & Fits<Option>): this {
    this.container.addSubTask(task);
    return this;
  }

  asyncBuild(): OptionTaskPair<Option> {
    return { option: this.build(), task: this.container };
  }

  /** Shows the option as the root of the page, and loads what belongs to it. */
  executeTask(
    controller: BaseSettingController,
    showWait = false,
    config = BuilderConfig.newBuilder().build(),
  ): Promise<TaskExecutor> {
    return new TaskExecutor(controller, this.asyncBuild(), config).start(showWait);
  }
}
