import { type GuardTime, SchoolGuardEntity } from '@/domain/families/SchoolGuardEntity';
import { BaseController } from '@/framework';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { callOnce } from '@/widgets/flows/callOnce';
import { pickTimeOfDay } from '@/widgets/pickers/pickTimeOfDay';
import { formatTimeOfDay, joinSeconds } from '@/widgets/pickers/timeOfDay';
import { UIKit } from '@/widgets/UIKit';
import { writeGuard } from '../guardCalls';
import { AccountGuardTimeView } from './AccountGuardTimeView';

function readTime(time: string): number {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return joinSeconds({ hour, minute });
}

/** The hours of school and the days on which they are guarded. */
export class AccountGuardTimeController extends BaseController<{ data?: object }> {
  private page: AccountGuardTimeView | undefined;
  private guard = new SchoolGuardEntity();
  private isChanged = false;

  override async controllerMount({ data }: { data?: object }): Promise<void> {
    this.guard = SchoolGuardEntity.entityWithObject(data);
    const page = await this.initPageView(AccountGuardTimeView, { guard: this.guard });
    this.page = page;
    page
      .on('onPressSetTime', (name, title) => void this.setTime(name, title))
      .on('onPressCycle', () => this.chooseDays())
      .on('onPressSubmit', () => void this.save());
  }

  override canLeave(): boolean | Promise<boolean> {
    return !this.isChanged || askToLeave(this);
  }

  private change(fields: Partial<SchoolGuardEntity>): void {
    this.guard = SchoolGuardEntity.copy(this.guard, fields);
    this.isChanged = true;
    this.page?.reloadData(this.guard);
  }

  private async setTime(name: GuardTime, title: string): Promise<void> {
    const seconds = await pickTimeOfDay(this, { title, value: readTime(this.guard[name]) });
    if (seconds !== undefined) this.change({ [name]: formatTimeOfDay(seconds) });
  }

  private chooseDays(): void {
    const options = { title: '选择周期', isMultipleSelect: true, defaultSelect: this.guard.weekDays } as const;
    UIKit.showBottomGeneralDialog(this, options, (days) => this.change({ weekDays: days.map(Number) }));
  }

  private async save(): Promise<void> {
    if (!(await callOnce(this, () => writeGuard(this.guard.toBody())))) return;
    this.emitCallbackListener('refreshCallback', this.guard);
    this.dissmissViewController();
  }
}
