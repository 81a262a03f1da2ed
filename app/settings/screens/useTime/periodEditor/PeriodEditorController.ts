import type { UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import { DApplication } from '@/framework';
import { confirm } from '@/widgets/flows/confirm';
import { formatPeriodTime } from '../../../blocks/periods';
import { LocalRecord } from '../../../data/LocalRecord';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';

export interface PeriodEditorParams {
  action?: 'add' | 'update';
  /** The place of the period that is changed. */
  index?: number;
}

interface EditedPeriod {
  start: number | undefined;
  end: number | undefined;
}

/** Periods that only touch don't overlap. */
const overlaps = (one: UsePeriod, other: UsePeriod): boolean => one[0] < other[1] && other[0] < one[1];

/** Adds, changes or deletes one period of the day. Its list comes from the opener, and goes where the route wants it. */
export abstract class PeriodEditorController<Params extends PeriodEditorParams> extends BaseSettingController<Params> {
  private period = new LocalRecord<EditedPeriod>(this, { start: undefined, end: undefined });

  protected abstract getPeriods(args: SettingArgs<Params>): readonly UsePeriod[];
  /** Takes the whole new list; answers whether it has arrived. */
  protected abstract finish(args: SettingArgs<Params>, periods: UsePeriod[]): boolean | Promise<boolean>;

  override getTitle({ action }: SettingArgs<Params>): string {
    return action === 'add' ? '添加' : '修改';
  }

  override getRightButton({ action }: SettingArgs<Params>): string | undefined {
    return action === 'update' ? '删除' : undefined;
  }

  private get args(): SettingArgs<Params> {
    return this.initArgs as SettingArgs<Params>;
  }

  /** Where the period stands in its list: at the end when it is new, or isn't there any more. */
  private get position(): number {
    const { length } = this.getPeriods(this.args);
    const { action, index } = this.args;
    return action === 'update' && Number(index) < length ? Number(index) : length;
  }

  override async initPage(args: SettingArgs<Params>): Promise<void> {
    const { rows } = this;
    const [start, end] = this.getPeriods(args)[this.position] ?? [];
    const period = new LocalRecord<EditedPeriod>(this, { start, end });
    this.period = period;
    this.registerCheckAndPromptChangesOnExit({ checker: () => period.isChanged });
    this.showButtons({ text: '保存', onPress: () => void this.save() });
    const makeRows = () => [
      rows.time({
        name: '开始时间',
        emptyText: '请选择',
        text: formatPeriodTime,
        refuse: (seconds) => seconds >= (period.data.end ?? Infinity) && '开始时间不得大于结束时间',
        ...period.field('start'),
      }),
      rows.time({
        name: '结束时间',
        emptyText: '请选择',
        text: formatPeriodTime,
        remark: '设备仅在该时段内可以使用，非使用时段内需申请解禁后使用',
        refuse: (seconds) => seconds <= (period.data.start ?? -1) && '结束时间不得小于开始时间',
        ...period.field('end'),
      }),
    ];
    await rows.show(rows.group({ title: '可用时段' }, rows.from(period, makeRows)));
  }

  private async save(): Promise<void> {
    const { start, end } = this.period.data;
    if (start === undefined || end === undefined) {
      DApplication.showToast(start === undefined ? '请选择开始时间' : '请选择结束时间');
      return;
    }
    const periods = [...this.getPeriods(this.args)];
    const { position } = this;
    const period: UsePeriod = [start, end];
    if (periods.some((other, index) => index !== position && overlaps(period, other))) {
      DApplication.showToast('设置时间段与已有时间段冲突，请修改');
      return;
    }
    periods[position] = period;
    await this.close(periods);
  }

  override navRightButtonPress(): void {
    void this.delete();
  }

  private async delete(): Promise<void> {
    const { position } = this;
    if (!(await confirm(this, '是否删除该配置？', { enterTitle: '删除', cancelTitle: '放弃' }))) return;
    await this.close(this.getPeriods(this.args).filter((_, index) => index !== position));
  }

  private async close(periods: UsePeriod[]): Promise<void> {
    if (await this.finish(this.args, periods)) this.dissmissViewController();
  }
}
