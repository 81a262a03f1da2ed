/*
 * Edits one slot in a schedule's list of times and hands the whole new list back through Callback.
 * The time is kept here and the days in the view, and the given list is not changed. Completing
 * checks the device, then the rules, then asks before a one-time schedule pushes out other slots;
 * deleting answers at once with the slots that remain.
 */
import { requirePlanDevice } from '@/domain/weekPlan/requirePlanDevice';
import type { ScheduleSlot } from '@/domain/weekPlan/ScheduleItem';
import { EVERY_DAY, isOnce } from '@/domain/weekPlan/weekdays';
import { BaseController, DApplication } from '@/framework';
import { deviceTime } from '@/framework/utils/zones';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { confirm } from '@/widgets/flows/confirm';
import { pickTimeOfDay } from '@/widgets/pickers/pickTimeOfDay';
import { findSlotRefusal } from '../../../rules/findSlotRefusal';
import { ScheduleTimeEditView } from './ScheduleTimeEditView';

interface TimeEditParams {
  weeks?: ScheduleSlot[];
  /** The slot that is changed; less than 0 for a new one. */
  index?: string;
  type?: string;
  Callback?: (answer: { weeks: ScheduleSlot[]; isOnce: boolean }) => void;
}

const HOUR = 3600;

/** One time of a schedule and its days. The page that opened it keeps all of them. */
export class ScheduleTimeEditController extends BaseController<TimeEditParams> {
  override readonly whenSwitched = 'close';

  private readonly weeks = this.getParams().weeks ?? [];
  private readonly index = Number(this.getParams().index ?? -1);
  /**
   * Undefined for index -1, and this is what marks a new slot from here on.
   */
  private readonly slot = this.weeks[this.index];
  /** In seconds after midnight. */
  private time = this.slot && this.slot.hour * HOUR + this.slot.minutes * 60;
  private isChanged = false;

  override async controllerMount({ type }: TimeEditParams): Promise<void> {
    const isFixed = type === 'punch_course';
    // A punch_course runs on all days, whatever the slot holds.
    const days = isFixed ? EVERY_DAY : (this.slot?.weekdays ?? []);
    const page = await this.initPageView(ScheduleTimeEditView, { isEdit: Boolean(this.slot), isFixed, days });
    page.reloadData({ time: this.time });
    page
      .on('onPressSetStartTime', () => void this.setTime(page))
      .on('onChangeDays', () => {
        this.isChanged = true;
      })
      .on('onPressComplete', (weekdays) => void this.complete(weekdays));
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isChanged || askToLeave(this);
  }

  /**
   * With index -1 nothing is filtered out, so a new slot is checked against the full list.
   */
  private get others(): ScheduleSlot[] {
    return this.weeks.filter((_slot, index) => index !== this.index);
  }

  /** The button takes the time out of the schedule. */
  override navRightButtonPress(): void {
    this.answer(this.others);
  }

  private async setTime(page: ScheduleTimeEditView): Promise<void> {
    const now = deviceTime();
    // A new slot starts the picker at the device's current hour and minute.
    const value = this.time ?? now.getHours() * HOUR + now.getMinutes() * 60;
    const time = await pickTimeOfDay(this, { title: '开始时间', value });
    if (time === undefined) return;
    this.time = time;
    this.isChanged = true;
    page.reloadData({ time });
  }

  private async complete(weekdays: number[]): Promise<void> {
    if (!(await requirePlanDevice())) return;
    const { time } = this;
    // A time of 27000 becomes hour 7 and (27000 % 3600) / 60 = 30 minutes. Without a time the slot
    // is undefined, and findSlotRefusal has to refuse it, since the slot! further down relies on
    // that.
    const slot =
      time === undefined ? undefined : { hour: Math.floor(time / HOUR), minutes: (time % HOUR) / 60, weekdays };
    const refusal = findSlotRefusal(slot, weekdays, this.others, !this.slot);
    if (refusal) {
      DApplication.showToast(refusal);
      return;
    }
    // A schedule for a single time has no room for others.
    const takesOthers = isOnce(weekdays) && this.others.length > 0;
    if (takesOthers && !(await confirm(this, '改为单次后，其他时间段会被删除，确定修改吗？'))) return;
    // The list still holds the other slots when the schedule becomes a single one; isOnce is what
    // tells the receiver. with() copies the array, so the opener's own stays as it was.
    this.answer(this.slot ? this.weeks.with(this.index, slot!) : [...this.weeks, slot!], isOnce(weekdays));
  }

  private answer(weeks: ScheduleSlot[], isSingle = false): void {
    this.emitCallbackListener('Callback', { weeks, isOnce: isSingle });
    this.dissmissViewController();
  }
}
