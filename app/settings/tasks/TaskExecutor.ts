import { DApplication, reasonOf } from '@/framework';
import type { BaseOption } from '../options/BaseOption';
import { GroupOption } from '../options/GroupOption';
import { eachOption } from '../options/optionTree';
import type { BaseSettingController } from '../page/BaseSettingController';
import { BuilderConfig } from './BuilderConfig';
import type { BuilderTask, TaskAction } from './BuilderTask';
import type { OptionTaskPair } from './ChildrenBuilderTask';
import { RowsBuilderTask } from './RowsBuilderTask';
import { TraverseValueBuilderTask } from './TraverseValueBuilderTask';

const hasRows = (root: BaseOption | undefined): boolean =>
  [...eachOption(root)].some((option) => !(option instanceof GroupOption) && !option.isHeldBack);

/** Nobody waits longer for rows that are there only because others above them are late. */
const HELD_BACK_MS = 2000;

const collect = (task: BuilderTask): BuilderTask[] => [task, ...task.subTasks.flatMap(collect)];

/** Runs the tasks of a page's options, each after those it needs, and shows what they have made. */
export class TaskExecutor {
  private readonly tasks: BuilderTask[];
  /** What the page did not get so far. */
  private readonly failed = new Set<BuilderTask>();
  private passes = 0;
  /** Nothing has come yet, or not everything. */
  private isOpening = true;
  private patience: ReturnType<typeof setTimeout> | undefined;
  private isOutdated = false;
  private isToShow = false;

  constructor(
    private readonly controller: BaseSettingController,
    private readonly pair: OptionTaskPair,
    private readonly config = new BuilderConfig(),
  ) {
    pair.task.prepare(pair.option);
    this.tasks = collect(pair.task);
  }

  /** A page that builds its options anew has no use for the tasks of the old ones. */
  private get isNewest(): boolean {
    return this.controller.taskExecutor === this;
  }

  /** The first pass. What is known already shows at once; values and lists fill in. */
  async start(showWait = false): Promise<this> {
    const { controller, tasks } = this;
    controller.taskExecutor?.clear();
    controller.taskExecutor = this;
    for (const task of tasks) task.onExecutorInited(this);
    for (const task of tasks) task.onCollectedAllTask(tasks);
    controller.addLifeCycleCallback((event) => {
      if (event === 'controllerUnmount') this.clear();
      else if (this.isNewest && this.passes === 0) void this.refresh();
    });
    controller.addRootOptionChangedListener(() => {
      if (this.isNewest) this.pair.task.notifyOption(controller);
    });
    this.holdBack(this.pair.option);
    if (this.config.autoReloadView) controller.reloadSettingViewData('option', this.pair.option);
    this.patience = setTimeout(() => this.endOpening(), HELD_BACK_MS);
    await this.pass(tasks, showWait);
    return this;
  }

  private endOpening(): void {
    if (!this.isOpening) return;
    this.isOpening = false;
    this.show();
  }

  /** The page is back: what may have changed is read anew, and what it did not get is asked for again. */
  private refresh(): Promise<void> {
    return this.executeTasks(this.tasks.filter((task) => task.type === 'Active' || this.failed.has(task)));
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

  readValues(): void {
    void this.executeTasks(this.tasks.filter((task) => task instanceof TraverseValueBuilderTask));
  }

  /** Something that the page has read has changed: the rows that follow from it are made anew, once for all changes. */
  rebuildRows(): void {
    this.isOutdated = true;
    this.showSoon();
  }

  private rebuild(): void {
    if (!this.isOutdated) return;
    this.isOutdated = false;
    for (const task of this.tasks) if (task instanceof RowsBuilderTask) task.rebuild();
    const incomplete = this.tasks.filter((task) => task instanceof TraverseValueBuilderTask && !task.isComplete);
    if (incomplete.length > 0) void this.executeTasks(incomplete);
  }

  private async pass(
    tasks: readonly BuilderTask[],
    showWait: boolean,
    actionOf: (task: BuilderTask) => TaskAction | undefined = () => undefined,
  ): Promise<void> {
    if (tasks.length === 0) return;
    const wait = {};
    if (showWait) DApplication.showWait('', wait);
    if (this.passes++ === 0) this.controller.refusal = undefined;
    this.showState();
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
    if (this.passes === 0) this.isOpening = false;
    if (showWait) DApplication.hideWait(wait);
    this.show();
  }

  /** What one task has made doesn't wait for the others. */
  private showSoon(): void {
    if (this.isToShow) return;
    this.isToShow = true;
    queueMicrotask(() => this.isToShow && this.show());
  }

  private show(): void {
    this.isToShow = false;
    if (!this.isNewest || !this.config.autoReloadView) return;
    this.rebuild();
    this.holdBack(this.controller.rootOption);
    this.controller.reloadSettingViewData('option', this.controller.rootOption);
    this.showState();
    this.controller.followDevice();
  }

  /** A page that opens grows downwards: nothing moves away from under the user's finger. */
  private holdBack(root: BaseOption | undefined): void {
    const awaited = this.isOpening ? this.tasks.filter((task) => !task.hasExecuted && !this.failed.has(task)) : [];
    const growing = new Set(awaited.filter(({ makesRows }) => makesRows).map(({ option }) => option));
    const areValuesAwaited = awaited.some((task) => task instanceof TraverseValueBuilderTask);
    let isHeldBack = false;
    for (const option of eachOption(root)) {
      option.isHeldBack = isHeldBack;
      isHeldBack ||= growing.has(option) || (areValuesAwaited && option.visibleWhen !== undefined);
    }
  }

  private showState(): void {
    if (!this.isNewest) return;
    const isEmpty = !hasRows(this.controller.rootOption);
    const hasFailed = this.failed.size > 0;
    this.controller.showLoadState({
      isLoading: isEmpty && this.passes > 0,
      isFailed: isEmpty && this.passes === 0 && hasFailed,
      isIncomplete: !isEmpty && hasFailed,
    });
  }

  /** A task that failed leaves its option as it is, and those that need it don't run. */
  private async run(task: BuilderTask, action?: TaskAction): Promise<boolean> {
    try {
      await task.execute(action);
      this.failed.delete(task);
      this.showSoon();
      return true;
    } catch (error) {
      Logger.info(`${this.controller.pageName}: a part of the page could not be loaded.`, error);
      this.failed.add(task);
      this.controller.refusal = reasonOf(error) ?? this.controller.refusal;
      return false;
    }
  }

  private clear(): void {
    clearTimeout(this.patience);
    if (this.isNewest) this.controller.taskExecutor = undefined;
    for (const task of this.tasks) task.onClear();
  }
}
