import { DApplication } from '@/framework';
import type { BaseOption } from '../options/BaseOption';
import { GroupOption } from '../options/GroupOption';
import { eachOption } from '../options/optionTree';
import type { BaseSettingController } from '../page/BaseSettingController';
import type { BuilderTask, TaskAction } from '../tasks/BuilderTask';
import type { BuilderConfig } from './BuilderConfig';
import type { OptionTaskPair } from './OptionTaskPair';

const hasRows = (root: BaseOption | undefined): boolean =>
  [...eachOption(root)].some((option) => !(option instanceof GroupOption));

const hasUnknownValues = (root: BaseOption | undefined): boolean =>
  [...eachOption(root)].some(({ isValueUnknown }) => isValueUnknown);

const collect = (task: BuilderTask): BuilderTask[] => [task, ...task.subTasks.flatMap(collect)];

/** Runs the tasks of a page's options, each after those it needs, and shows what they have made. */
export class TaskExecutor {
  /** A page that builds its options anew has no use for the tasks of the old ones. */
  private static readonly newest = new WeakMap<BaseSettingController, TaskExecutor>();

  private readonly tasks: BuilderTask[];
  private passes = 0;
  private isIncomplete = false;

  constructor(
    private readonly controller: BaseSettingController,
    private readonly pair: OptionTaskPair,
    private readonly config: BuilderConfig,
  ) {
    pair.task.prepare(pair.option);
    this.tasks = collect(pair.task);
  }

  private get isNewest(): boolean {
    return TaskExecutor.newest.get(this.controller) === this;
  }

  /** The first pass. What is known already shows at once; values and lists fill in. */
  async start(showWait: boolean): Promise<this> {
    const { controller, tasks } = this;
    TaskExecutor.newest.get(controller)?.clear();
    TaskExecutor.newest.set(controller, this);
    for (const task of tasks) task.onExecutorInited(this);
    for (const task of tasks) task.onCollectedAllTask(tasks);
    controller.addLifeCycleCallback((event) => {
      if (event === 'controllerUnmount') this.clear();
      else if (this.isNewest && this.passes === 0)
        void this.executeTasks(tasks.filter(({ type }) => type === 'Active'));
    });
    controller.addRootOptionChangedListener(() => {
      if (this.isNewest) this.pair.task.notifyOption(controller);
    });

    const { option } = this.pair;
    const isLoading = !hasRows(option);
    const { failures } = controller.netUtils;
    if (this.config.autoReloadView) controller.reloadSettingViewData('option', option);
    controller.reloadSettingViewObject({ isLoading, isFailed: false, isIncomplete: false });
    await this.pass(tasks, showWait);
    if (this.isNewest) {
      const isFailed = controller.netUtils.failures > failures && !hasRows(controller.rootOption);
      if (isLoading) controller.reloadSettingViewObject({ isLoading: false, isFailed });
      controller.taskExecutor = this;
    }
    return this;
  }

  /** Runs all tasks again; what is loaded only once stays as it is. */
  execute(showWait = false): Promise<void> {
    return this.pass(this.tasks, showWait);
  }

  /** Runs some tasks again, and then those that depend on them. */
  executeTasks(tasks: readonly BuilderTask[], showWait = false, action?: TaskAction): Promise<void> {
    const all = new Set(tasks);
    // A set's loop reaches what is added on the way.
    for (const task of all) for (const dependent of task.postTasks) all.add(dependent);
    return this.pass([...all], showWait, (task) => (tasks.includes(task) ? action : undefined));
  }

  private async pass(
    tasks: readonly BuilderTask[],
    showWait: boolean,
    actionOf: (task: BuilderTask) => TaskAction | undefined = () => undefined,
  ): Promise<void> {
    if (tasks.length === 0) return;
    const wait = {};
    if (showWait) DApplication.showWait('', wait);
    this.passes++;
    for (const task of tasks) task.reset();
    const runs = new Map<BuilderTask, Promise<boolean>>();
    const run = (task: BuilderTask): Promise<boolean> => {
      const known = runs.get(task);
      if (known) return known;
      const needed = task.preTasks.filter((each) => tasks.includes(each));
      const isDone = Promise.all(needed.map(run)).then((done) => done.every(Boolean) && this.run(task, actionOf(task)));
      runs.set(task, isDone);
      return isDone;
    };
    await Promise.all(tasks.map(run));
    this.passes--;
    if (showWait) DApplication.hideWait(wait);
    if (this.isNewest && this.config.autoReloadView) this.show();
  }

  private show(): void {
    const { controller } = this;
    controller.reloadSettingViewData('option', controller.rootOption);
    const isIncomplete = hasUnknownValues(controller.rootOption);
    if (isIncomplete !== this.isIncomplete) controller.reloadSettingViewObject({ isIncomplete });
    this.isIncomplete = isIncomplete;
  }

  /** A task that failed leaves its option as it is, and those that need it don't run. */
  private async run(task: BuilderTask, action?: TaskAction): Promise<boolean> {
    try {
      await task.execute(action);
      return true;
    } catch (error) {
      Logger.info(`${this.controller.pageName}: a part of the page could not be loaded.`, error);
      this.controller.netUtils.failures++;
      return false;
    }
  }

  private clear(): void {
    if (this.isNewest) TaskExecutor.newest.delete(this.controller);
    for (const task of this.tasks) task.onClear();
  }
}
