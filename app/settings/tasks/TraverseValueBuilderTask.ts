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

const assignValue: AssignValue = (option, { value, waiting }) => {
  // An option without a setting only shows what others wait for; its text is the page's own.
  if (option.isCustomId()) option.value = value;
  option.waitApply = waiting;
};

/**
 * Reads the values of all options below its own, and which of them the device hasn't applied yet. It follows the values
 * that other pages read and write.
 */
export class TraverseValueBuilderTask extends BuilderTask<Values> {
  /** The options that get a value. */
  private optionIds: SettingId[] = [];
  private waitIds: SettingId[] = [];
  private readonly subscription: Subscription;

  constructor(
    private readonly controller: BaseSettingController,
    private readonly initIds: readonly SettingId[] = [],
    private readonly callback: AssignValue = assignValue,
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
    for (const option of eachOption(this.option)) option.isValueUnknown = option.isCustomId();
  }

  protected async run(): Promise<Values> {
    const ids = new Set(this.initIds);
    const syncIds: SettingId[] = [];
    this.optionIds = [];
    for (const option of eachOption(this.option)) {
      const { id, concatWaitApplyIds = [] } = option;
      const isNew = option.isCustomId() && !ids.has(id);
      if (isNew) ids.add(id);
      syncIds.push(...concatWaitApplyIds);
      if (isNew || concatWaitApplyIds.length > 0) this.optionIds.push(id);
    }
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
    for (const id of this.optionIds) {
      const option = traverseOption(this.option, (each) => each.id === id);
      if (!option) continue;
      const read = SettingValueEntity.find(values, id);
      const waiting =
        (read?.waiting ?? false) || checkWaitApply([...(option.concatWaitApplyIds ?? []), id], this.waitIds);
      option.isValueUnknown = option.isCustomId() && !values;
      this.callback(option, SettingValueEntity.entityWithObject({ id, value: read?.value, waiting }), this);
    }
  }

  private modifyData(changed: SettingValueEntity[]): void {
    if (!this.data) return;
    const isNews = ({ id, value, waiting }: SettingValueEntity, known: SettingValueEntity) =>
      known.id === id && !(known.waiting === waiting && deepEqual(known.value, value));
    const data = this.data.map((known) => changed.find((value) => isNews(value, known)) ?? known);
    if (data.every((value, index) => value === this.data?.[index])) return;
    Logger.info('监听的id值发生变化，使用缓存刷新页面数据');
    this.data = data;
    void this.taskExecutor?.executeTasks([this], false, 'Cache');
  }

  override onClear(): void {
    this.subscription.remove();
  }
}
