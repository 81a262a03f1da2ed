/*
 * Edits one period of a list on a page with a start, an end, a save button and, for an existing
 * period, a delete button. Subclasses say where the list comes from and where it goes. `initPage`
 * must run first, as it sets up the entry and the entered times that the rest works on. Saving and
 * deleting both wrap the entry in a function that `finish` applies to a list, which may be newer
 * than the one shown.
 */
import type { UsePeriod } from '@/domain/deviceApps/AppSettingEntity';
import { DApplication } from '@/framework';
import { EditedEntry } from '@/framework/loading/EditedEntry';
import { removeEntry } from '@/framework/loading/entries';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { formatPeriodTime } from '../../../blocks/periods';
import { LocalRecord } from '../../../data/LocalRecord';
import { BaseSettingController, type SettingArgs } from '../../../page/BaseSettingController';

export interface PeriodEditorParams {
  action?: 'add' | 'update';
  /** The place of the period that is changed. */
  index?: number;
}

/**
 * Undefined means not chosen yet. Zero is a real time, midnight, so tests on these fields must
 * compare with undefined and not rely on truthiness.
 */
interface EditedPeriod {
  start: number | undefined;
  end: number | undefined;
}

/**
 * A function rather than a finished list, so that a subclass can run it on the list it has just
 * read and keep what others changed in the meantime.
 */
export type PeriodsChange = (periods: readonly UsePeriod[]) => UsePeriod[];

/** Periods that only touch don't overlap. */
const overlaps = (one: UsePeriod, other: UsePeriod): boolean => one[0] < other[1] && other[0] < one[1];

/** Adds, changes or deletes one period of the day. Where its list is, the route says. */
export abstract class PeriodEditorController<Params extends PeriodEditorParams> extends BaseSettingController<Params> {
  /**
   * This and the entry below stand for an empty new period until `initPage` replaces them.
   */
  private period = new LocalRecord<EditedPeriod>(this, { start: undefined, end: undefined });
  /**
   * `String` is the key of a period: [28800, 43200] becomes "28800,43200". Arrays from separate
   * reads are different objects, so they can be matched by their text but not by identity.
   */
  private entry = new EditedEntry<UsePeriod>(undefined, String);

  /** The list as the opener has shown it. */
  protected abstract getPeriods(args: SettingArgs<Params>): readonly UsePeriod[];
  /** Changes the list as it is by now. Answers whether it holds. */
  protected abstract finish(args: SettingArgs<Params>, change: PeriodsChange): boolean | Promise<boolean>;

  override getTitle({ action }: SettingArgs<Params>): string {
    return action === 'add' ? '添加' : '修改';
  }

  override getRightButton({ action }: SettingArgs<Params>): string | undefined {
    return action === 'update' ? '删除' : undefined;
  }

  private get args(): SettingArgs<Params> {
    return this.initArgs as SettingArgs<Params>;
  }

  /** The period that is changed; nothing for a new one. */
  private get known(): UsePeriod | undefined {
    const { action, index } = this.args;
    // `Number` also accepts an index that arrives as text. A missing index becomes NaN, which
    // finds no entry.
    return action === 'update' ? this.getPeriods(this.args)[Number(index)] : undefined;
  }

  override async initPage(): Promise<void> {
    const { rows } = this;
    this.entry = new EditedEntry(this.known, String);
    const [start, end] = this.known ?? [];
    const period = new LocalRecord<EditedPeriod>(this, { start, end });
    this.period = period;
    this.registerCheckAndPromptChangesOnExit({ checker: () => period.isChanged });
    this.showButtons({ text: '保存', onPress: () => void this.save() });
    const makeRows = () => [
      rows.time({
        name: '开始时间',
        emptyText: '请选择',
        text: formatPeriodTime,
        // As long as no end is chosen, Infinity lets any start through. Equal times are refused as
        // well: with an end of 43200, the latest start is 43199.
        refuse: (seconds) => seconds >= (period.data.end ?? Infinity) && '开始时间不得大于结束时间',
        ...period.field('start'),
      }),
      rows.time({
        name: '结束时间',
        emptyText: '请选择',
        text: formatPeriodTime,
        remark: '设备仅在该时段内可以使用，非使用时段内需申请解禁后使用',
        // The fallback is -1 and not 0, so that without a start even an end of 0 isn't refused by
        // this rule.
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
    const period: UsePeriod = [start, end];
    // The entry with the same key is taken out first, so that a period doesn't clash with itself.
    // Beside [28800, 43200], a new [43200, 50400] passes because it only touches, while [36000,
    // 50400] is refused.
    const refuse = (periods: UsePeriod[]) =>
      removeEntry(periods, period, String).some((other) => overlaps(period, other)) &&
      '设置时间段与已有时间段冲突，请修改';
    await this.change((periods) => this.entry.saveIn(periods, period, refuse));
  }

  override navRightButtonPress(): void {
    void this.delete();
  }

  private async delete(): Promise<void> {
    // Without a confirmation the list stays untouched and the page stays open.
    if (!(await confirm(this, '是否删除该配置？', { enterTitle: '删除', cancelTitle: '放弃' }))) return;
    await this.change((periods) => this.entry.removeFrom(periods));
  }

  /**
   * Saving and deleting both end here. The page closes when the change is written, or when the
   * entry is gone and there is nothing left to edit; otherwise it stays open with the entered
   * times.
   */
  private async change(change: PeriodsChange): Promise<void> {
    const isWritten = await callOnce(this, async () => this.finish(this.args, change));
    if (isWritten || this.entry.isGone) this.dissmissViewController();
  }
}
