/*
 * Lets a parent edit the guarded school hours and weekdays, and saves them. Each pick passes
 * through `change`, which notes the field in `changes`, puts it into a new `guard` and redraws the
 * view with that. Saving hands `changes` to `writeWhole`, and leaving asks first as long as
 * `changes` holds a field.
 */
import { type GuardTime, SchoolGuardEntity } from '@/domain/devicePhone/SchoolGuardEntity';
import { BaseController } from '@/framework';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { pickTimeOfDay } from '@/widgets/pickers/pickTimeOfDay';
import { formatTimeOfDay, joinSeconds } from '@/widgets/pickers/timeOfDay';
import { UIKit } from '@/widgets/UIKit';
import { loadGuard, writeWhole } from '../guardCalls';
import { AccountGuardTimeView } from './AccountGuardTimeView';

/**
 * Reads '07:30' as hour 7 and minute 30. An empty time gives 0 and 0, so the picker still gets a
 * value to start from.
 */
function readTime(time: string): number {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return joinSeconds({ hour, minute });
}

/** The hours of school and the days on which they are guarded. */
export class AccountGuardTimeController extends BaseController<{ data?: object }, AccountGuardTimeView> {
  private guard = new SchoolGuardEntity();
  private changes: Partial<SchoolGuardEntity> = {};
  private readonly stored = loadGuard(this);

  override async controllerMount({ data }: { data?: object }): Promise<void> {
    this.guard = SchoolGuardEntity.entityWithObject(data);
    const page = await this.initPageView(AccountGuardTimeView, { guard: this.guard });
    page
      .on('onPressSetTime', (name, title) => void this.setTime(name, title))
      .on('onPressCycle', () => this.chooseDays())
      .on('onPressSubmit', () => void this.save());
  }

  override canLeave(): boolean | Promise<boolean> {
    // A field counts as changed once it was picked, even with its old value, because keys are
    // counted and not compared.
    return Object.keys(this.changes).length === 0 || askToLeave(this);
  }

  private change(fields: Partial<SchoolGuardEntity>): void {
    this.changes = { ...this.changes, ...fields };
    this.guard = SchoolGuardEntity.copy(this.guard, fields);
    this.viewPage?.reloadData(this.guard);
  }

  private async setTime(name: GuardTime, title: string): Promise<void> {
    const seconds = await pickTimeOfDay(this, { title, value: readTime(this.guard[name]) });
    // Compared with undefined and not just for truth, since 0 is falsy too and midnight must not
    // pass for a cancelled pick.
    if (seconds !== undefined) this.change({ [name]: formatTimeOfDay(seconds) });
  }

  private chooseDays(): void {
    const options = { title: '选择周期', isMultipleSelect: true, defaultSelect: this.guard.weekDays } as const;
    UIKit.showBottomGeneralDialog(this, options, (days) => this.change({ weekDays: days.map(Number) }));
  }

  private async save(): Promise<void> {
    const write = (guard: SchoolGuardEntity) => writeWhole(guard, this.changes);
    if (await callOnce(this, () => this.stored.change(write))) this.dissmissViewController();
  }
}
