import type { Subscription } from '@/framework/host';
import type { BaseOption } from '../options/BaseOption';
import { deepEqual } from '../options/deepValues';
import { checkWaitApply, eachOption, traverseOption } from '../options/optionTree';
import type { SettingId } from '../options/SettingId';
import type { BaseSettingController } from '../page/BaseSettingController';
import { SettingValueEntity } from '../records/SettingValueEntity';
import { SettingValueNotifier } from '../values/SettingValueNotifier';
import { BuilderTask } from './BuilderTask';
import { ChildrenBuilderTask } from './ChildrenBuilderTask';

type Values = SettingValueEntity[] | undefined;
type AssignValue = (option: BaseOption, value: SettingValueEntity, task: TraverseValueBuilderTask) => void;

/**
 * Reads the values of all options below its own, and which of them the device hasn't applied yet. It follows the values
 * that other pages read and write.
 */
export class TraverseValueBuilderTask extends BuilderTask<Values> {
  private readIds: ReadonlySet<SettingId> = new Set();
  /** The options that get a value. */
  private optionIds: SettingId[] = [];
  private waitIds: SettingId[] = [];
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
    for (const option of eachOption(this.option)) {
      option.isValueUnknown = option.isCustomId();
      if (option.visibleWhen) option.visible = false;
    }
  }

  protected async run(): Promise<Values> {
    const ids = new Set(this.initIds);
    this.readIds = ids;
    const conditionIds: SettingId[] = [];
    const syncIds: SettingId[] = [];
    this.optionIds = [];
    for (const option of eachOption(this.option)) {
      const { id, visibleWhen, concatWaitApplyIds = [] } = option;
      const isNew = option.isCustomId() && !ids.has(id);
      if (isNew) ids.add(id);
      if (visibleWhen) conditionIds.push(visibleWhen.id);
      syncIds.push(...concatWaitApplyIds);
      if (isNew || concatWaitApplyIds.length > 0) this.optionIds.push(id);
    }
    for (const id of conditionIds) ids.add(id);
    const { netUtils } = this.controller;
    const [values, waitIds] = await Promise.all([
      ids.size > 0 ? netUtils.getSettingValueFromNet([...ids], false) : undefined,
      syncIds.length > 0 ? netUtils.postSyncStatus(syncIds) : [],
    ]);
    this.waitIds = waitIds ?? this.waitIds;
    // What is known stays on the page when it can't be read again.
    return values ?? this.data;
  }

  protected override onExecuted(values: Values): void {
    for (const option of eachOption(this.option)) {
      const { visibleWhen } = option;
      option.isValueUnknown = option.isCustomId() && !values;
      if (visibleWhen && values)
        option.visible = visibleWhen.fits(SettingValueEntity.find(values, visibleWhen.id)?.value);
    }
    for (const id of this.optionIds) {
      const option = traverseOption(this.option, (each) => each.id === id);
      if (!option) continue;
      const read = SettingValueEntity.find(values, id);
      const waiting =
        (read?.waiting ?? false) || checkWaitApply([...(option.concatWaitApplyIds ?? []), id], this.waitIds);
      if (this.callback) this.callback(option, SettingValueEntity.copy({ id, value: read?.value, waiting }), this);
      else this.assign(option, read?.value, waiting);
    }
  }

  private assign(option: BaseOption, value: unknown, waiting: boolean): void {
    option.waitApply = waiting;
    // An option without a setting only shows what others wait for; its text is the page's own.
    if (!option.isCustomId()) return;
    // A value that is only read again must not undo what the user has changed and not saved yet.
    if (this.assigned.has(option) && deepEqual(this.assigned.get(option), value)) return;
    this.assigned.set(option, value);
    option.value = value;
  }

  /** A setting that never had a value is not in the server's answer, and gets one here. */
  private modifyData(changed: SettingValueEntity[]): void {
    const { data } = this;
    if (!data) return;
    const news = changed.filter(({ id, value, waiting }) => {
      const known = SettingValueEntity.find(data, id);
      return this.readIds.has(id) && !(known?.waiting === waiting && deepEqual(known.value, value));
    });
    if (news.length === 0) return;
    Logger.info('监听的id值发生变化，使用缓存刷新页面数据');
    this.data = [...data.filter(({ id }) => !SettingValueEntity.find(news, id)), ...news];
    void this.taskExecutor?.executeTasks([this], false, 'Cache');
  }

  override onClear(): void {
    this.subscription.remove();
  }
}
