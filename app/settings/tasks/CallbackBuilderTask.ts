/*
 * Lets a page react to tasks that may belong to other options. The constructor links each given
 * task as one that comes first, and a finished task then reports to `onPreTaskExecuted`, which
 * hands the option on to the callback.
 */
import type { BaseOption } from '../options/BaseOption';
import type { BuilderTask } from './BuilderTask';
import { StaticBuilderTask } from './StaticBuilderTask';

type Callback<Option extends BaseOption, Tasks extends unknown[]> = (
  option: Option,
  ...tasks: Tasks
) => void | Promise<void>;

/** Calls back each time one of its tasks is done. */
export class CallbackBuilderTask<Option extends BaseOption = BaseOption> extends StaticBuilderTask {
  constructor(
    tasks: readonly BuilderTask[],
    private readonly callback: Callback<Option, [BuilderTask]>,
  ) {
    super();
    for (const task of tasks) {
      // A task that already has a parent keeps it, and with it its own option. Any other is
      // adopted, since only tasks in the tree are prepared and run.
      if (!task.isAdded()) this.addSubTask(task);
      this.addPreTask(task);
    }
  }

  override async onPreTaskExecuted(task: BuilderTask): Promise<void> {
    // There is no option before `prepare`, or when a changed tree no longer has it.
    if (this.option) await this.callback(this.option as Option, task);
  }

  static single<Option extends BaseOption, Task extends BuilderTask>(
    task: Task,
    callback: Callback<Option, [Task]>,
  ): CallbackBuilderTask<Option> {
    return new CallbackBuilderTask<Option>([task], (option) => callback(option, task));
  }

  /** Calls back when both are done, and again when one of them has run again. */
  static pair<Option extends BaseOption, First extends BuilderTask, Second extends BuilderTask>(
    first: First,
    second: Second,
    callback: Callback<Option, [First, Second]>,
  ): CallbackBuilderTask<Option> {
    return new CallbackBuilderTask<Option>([first, second], (option) => {
      // A pass resets its tasks first, so the earlier of the two finds the other not yet done and
      // nothing happens. A task outside the pass stays 'EXECUTED', so one that runs alone calls
      // back.
      const areDone = first.getState() === 'EXECUTED' && second.getState() === 'EXECUTED';
      return areDone ? callback(option, first, second) : undefined;
    });
  }
}
