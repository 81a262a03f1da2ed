import type { BaseOption } from '../options/BaseOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import type { TaskExecutor } from './TaskExecutor';

/** "Static" work is done once; the other two kinds are done anew each time, "Active" ones also when the page is back. */
export type TaskType = 'Static' | 'Dynamic' | 'Active';
type TaskState = 'CREATE' | 'PREPARING' | 'RUNNING' | 'EXECUTED' | 'RESET';
/** "Cache" takes the last result. */
export type TaskAction = 'Cache' | 'Refresh';

/** Work that fills in an option: it loads data and applies it. Its links to other tasks say what comes first. */
export abstract class BuilderTask<Data = unknown> {
  readonly id = `task_${Date.now()}${Math.random().toString(36).slice(2, 9)}`;
  state: TaskState = 'CREATE';
  parentTask: BuilderTask | undefined;
  /** Tasks for the same option, or for options below it. */
  readonly subTasks: BuilderTask[] = [];
  readonly preTasks: BuilderTask[] = [];
  readonly postTasks: BuilderTask[] = [];
  option: BaseOption | undefined;
  data: Data | undefined;
  hasExecuted = false;
  /** Its option has another height before the task has run. */
  readonly makesRows: boolean = false;
  protected taskExecutor: TaskExecutor | undefined;

  constructor(readonly type: TaskType) {}

  /** Loads the data. */
  protected abstract run(): Promise<Data>;
  /** Applies the data to the option. */
  protected onExecuted(_data: Data): void | Promise<void> {}

  // ---- Hooks ----

  /** All tasks of the page are known: the time to link to others. */
  onCollectedAllTask(_tasks: BuilderTask[]): void {}
  onPreTaskExecuted(_task: BuilderTask): void | Promise<void> {}
  onPostTaskExecuted(_task: BuilderTask): void | Promise<void> {}
  /** The page has closed, or has been built anew. */
  onClear(): void {}

  // ---- Links ----

  getState(): TaskState {
    return this.state;
  }

  getType(): TaskType {
    return this.type;
  }

  getTaskExecutor(): TaskExecutor | undefined {
    return this.taskExecutor;
  }

  isAdded(): boolean {
    return this.parentTask !== undefined;
  }

  getRootTask(): BuilderTask {
    return this.parentTask?.getRootTask() ?? this;
  }

  addSubTask(task?: BuilderTask): void {
    if (!task) return;
    this.subTasks.push(task);
    task.parentTask = this;
  }

  addPreTask(task?: BuilderTask): void {
    if (!task || this.preTasks.includes(task)) return;
    this.preTasks.push(task);
    task.addPostTask(this);
  }

  addPostTask(task?: BuilderTask): void {
    if (!task || this.postTasks.includes(task)) return;
    this.postTasks.push(task);
    task.addPreTask(this);
  }

  // ---- Life ----

  prepare(option: BaseOption): void {
    this.state = 'PREPARING';
    this.option = option;
    for (const [index, task] of this.subTasks.entries()) this.prepareSubTask(option, task, index);
  }

  protected prepareSubTask(option: BaseOption, task: BuilderTask, _index: number): void {
    task.prepare(option);
  }

  onExecutorInited(executor: TaskExecutor): void {
    this.taskExecutor = executor;
  }

  /** The page's tree has changed: the task goes on with the option that is there now. */
  notifyOption(controller: BaseSettingController): void {
    this.option = this.option && controller.findOptionById(this.option.id);
    for (const task of this.subTasks) task.notifyOption(controller);
  }

  getExecuteAction(): TaskAction {
    return this.type === 'Static' ? 'Cache' : 'Refresh';
  }

  async execute(action: TaskAction = this.getExecuteAction()): Promise<void> {
    this.state = 'RUNNING';
    const isKept = action === 'Cache' && this.hasExecuted;
    await this.onPromiseResult(isKept ? (this.data as Data) : await this.run());
  }

  async onPromiseResult(result: Data): Promise<void> {
    this.hasExecuted = true;
    this.data = result;
    await this.onExecuted(result);
    this.state = 'EXECUTED';
    for (const task of this.preTasks) await task.onPostTaskExecuted(this);
    for (const task of this.postTasks) await task.onPreTaskExecuted(this);
  }

  reset(): void {
    this.state = 'RESET';
  }
}
