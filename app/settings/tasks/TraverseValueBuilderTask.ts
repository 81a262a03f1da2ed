import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import type { Subscription } from '@/framework/host';
import type { BaseOption } from '../options/BaseOption';
import { CheckableGroupOption } from '../options/CheckableGroupOption';
import { deepEqual } from '../options/deepValues';
import { GroupOption } from '../options/GroupOption';
import { checkWaitApply, eachOption } from '../options/optionTree';
import type { BaseSettingController } from '../page/BaseSettingController';
import { SettingValueNotifier } from '../values/SettingValueNotifier';
import { BuilderTask } from './BuilderTask';
import { ChildrenBuilderTask } from './ChildrenBuilderTask';

type AssignValue = (option: BaseOption, value: SettingValueEntity, task: TraverseValueBuilderTask) => void;

/**
 * Reads the values of all options below its own, and which of them the device hasn't applied yet. It follows the values
 * that other pages read and write.
 */
export class TraverseValueBuilderTask extends BuilderTask<SettingValueEntity[]> {
  /** The settings that the page asks for, and those whose values are known. One that was never set has no value. */
  private readIds: ReadonlySet<SettingId> = new Set();
  private readonly knownIds = new Set<SettingId>();
  /** The settings of which the page only asks whether they wait, and those that do. */
  private syncIds: ReadonlySet<SettingId> = new Set();
  private waitIds: readonly SettingId[] = [];
  private isReadingFirst = false;
  /** What each option has got so far. */
  private readonly assigned = new WeakMap<BaseOption, unknown>();
  private readonly subscription: Subscription;

  constructor(
    private readonly controller: BaseSettingController,
    private readonly initIds: readonly SettingId[] = [],
    private readonly callback?: AssignValue,
  ) {
    super('Active');
    this.subscription = SettingValueNotifier.getInstance().addListener(controller, (values) => this.modifyData(values));
  }

  getWaitIds(): readonly SettingId[] {
    return this.waitIds;
  }

  /** Values are read when all rows are there. */
  override onCollectedAllTask(tasks: BuilderTask[]): void {
    for (const task of tasks) if (task instanceof ChildrenBuilderTask) this.addPreTask(task);
    for (const option of eachOption(this.option)) this.showState(option);
  }

  protected async run(): Promise<SettingValueEntity[]> {
    const ids = new Set(this.initIds);
    const syncIds = new Set<SettingId>();
    for (const option of eachOption(this.option)) {
      if (option.isCustomId()) ids.add(option.id);
      if (option.visibleWhen) ids.add(option.visibleWhen.id);
      for (const id of option.concatWaitApplyIds ?? []) syncIds.add(id);
    }
    this.readIds = ids;
    this.syncIds = syncIds;
    const { netUtils } = this.controller;
    this.isReadingFirst = !this.data;
    const [values, waitIds] = await Promise.all([
      ids.size > 0 ? netUtils.getSettingValueFromNet([...ids], false) : [],
      syncIds.size > 0 ? netUtils.postSyncStatus([...syncIds]) : [],
    ]);
    this.isReadingFirst = false;
    this.waitIds = waitIds ?? this.waitIds;
    if (values) for (const id of ids) this.knownIds.add(id);
    // What is known stays on the page when it can't be read again, or when fewer settings were asked for.
    if (![...ids].every((id) => this.knownIds.has(id))) throw new Error('The values could not be read.');
    return SettingValueEntity.merge(this.data, values);
  }

  /** Rows that came since the last reading may stand for other settings, or wait for them. */
  get isComplete(): boolean {
    // It will read for all rows that are there when its turn comes.
    if (this.state === 'RESET') return true;
    return [...eachOption(this.option)].every(
      (option) =>
        (!option.isCustomId() || this.readIds.has(option.id)) &&
        (option.concatWaitApplyIds ?? []).every((id) => this.syncIds.has(id)),
    );
  }

  protected override onExecuted(): void {
    if (this.option) this.fill(this.option);
  }

  /** Gives an option and all below it what is known of their settings. */
  fill(root: BaseOption): void {
    for (const option of eachOption(root)) {
      this.showState(option);
      const { id, concatWaitApplyIds = [] } = option;
      const isOwn = this.knownIds.has(id) && !this.initIds.includes(id);
      if (!isOwn && concatWaitApplyIds.length === 0) continue;
      const read = SettingValueEntity.find(this.data, id);
      const waiting = (read?.waiting ?? false) || checkWaitApply([...concatWaitApplyIds, id], this.waitIds);
      if (this.callback) this.callback(option, SettingValueEntity.copy({ id, value: read?.value, waiting }), this);
      else this.assign(option, read?.value, waiting);
    }
  }

  /** A setting that could not be read is unknown, and what depends on it isn't shown. */
  private showState(option: BaseOption): void {
    const { visibleWhen } = option;
    option.isValueUnknown = option.isCustomId() && !this.knownIds.has(option.id);
    if (!visibleWhen) return;
    option.visible =
      this.knownIds.has(visibleWhen.id) && visibleWhen.fits(SettingValueEntity.find(this.data, visibleWhen.id)?.value);
  }

  private assign(option: BaseOption, value: unknown, waiting: boolean): void {
    option.waitApply = waiting;
    // A group with a button in its title says so there.
    if (option instanceof GroupOption && option.titleButton) option.titleButton.waitApply = waiting;
    // An option without a setting only shows what others wait for; its text is the page's own.
    if (!option.isCustomId()) return;
    // A value that is only read again must not undo what the user has changed and not saved yet.
    if (this.assigned.has(option) && deepEqual(this.assigned.get(option), value)) return;
    this.assigned.set(option, value);
    option.value = value;
    if (option instanceof CheckableGroupOption) option.checkChosen();
  }

  /** A value that another page has written is known, also when reading has failed so far. */
  private modifyData(changed: SettingValueEntity[]): void {
    // These are the task's own first answer.
    if (this.isReadingFirst) return;
    const news = changed.filter(({ id, value, waiting }) => {
      const known = SettingValueEntity.find(this.data, id);
      return this.readIds.has(id) && !(known?.waiting === waiting && deepEqual(known.value, value));
    });
    if (news.length === 0) return;
    Logger.info('监听的id值发生变化，使用缓存刷新页面数据');
    for (const { id } of news) this.knownIds.add(id);
    this.data = SettingValueEntity.merge(this.data, news);
    this.hasExecuted = true;
    void this.taskExecutor?.executeTasks([this], false, 'Cache');
  }

  override onClear(): void {
    this.subscription.remove();
  }
}
