/*
 * Runs the page of schedule settings, which come from two sources: the family's settings and the
 * guard rules of the device. Both are loaded side by side and report to show, which merges them
 * into one status and one list of items. Presses come back through change, which sends each code
 * its own way: to another page, to a question, to the rules or to the family's settings. After a
 * successful change the opener is told, so that it can refresh.
 */
import { FamilySettingsValue } from '@/domain/parentRules/FamilySettingsValue';
import { GuardRules } from '@/domain/parentRules/GuardRules';
import { currentPause, pickSchedulePause } from '@/domain/parentRules/pickSchedulePause';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { BaseController, DJumpManager, type RefreshesOpener } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { askAndCall } from '@/widgets/flows/askAndCall';
import { GuardApi } from '../../../api/GuardApi';
import { ScheduleSettingView } from './ScheduleSettingView';
import { SettingCode } from './SettingCode';

/**
 * In the order in which the page lists them. The literal types let show read each one from the
 * family's settings by its code.
 */
const FAMILY_SWITCHES = [
  SettingCode.AutoScheduleRemind,
  SettingCode.AutoEdify,
  SettingCode.DisableAutoAlarm,
  SettingCode.AutoEdifyLock,
  SettingCode.EnableEdifyTone,
] as const;

/** How the device's schedules remind and play, and whether they rest. */
export class ScheduleSettingController extends BaseController<RefreshesOpener, ScheduleSettingView> {
  /**
   * The last status of each source, kept because a callback brings just one of them.
   */
  private readonly statuses: Record<'family' | 'rules', LoadedStatus> = { family: 'loading', rules: 'loading' };
  private readonly family = new FamilySettingsValue(this, ({ status }) => this.show({ family: status }));
  private readonly rules = new GuardRules(this, ({ status }) => this.show({ rules: status }));

  override async controllerMount(): Promise<void> {
    const page = await this.initPageView(ScheduleSettingView);
    // Rows without a switch send no value, so isOn falls back to false for them.
    page
      .on('onPressSetting', (code, isOn = false) => void this.change(code, isOn))
      .on('onPressDay', () => void this.choosePause())
      .on('onReloadPress', this.load);
    this.load();
  }

  /**
   * An arrow function held in a field, since it is handed over as a handler and still needs this.
   */
  private readonly load = (): void => {
    this.family.reload();
    this.rules.reload();
  };

  /** What is not known yet is neither on nor off: all items come together. */
  private show(change: Partial<typeof this.statuses>): void {
    // Object.assign writes into the kept statuses and returns them. If the family's settings
    // failed and the rules then report that they are ready, the failure is still found here.
    const statuses = Object.values(Object.assign(this.statuses, change));
    const [family, rules] = [this.family.value, this.rules.value];
    // Once both values are held, a later failure or reload no longer hides the items.
    if (!family || !rules) {
      this.viewPage?.reloadData({ status: statuses.includes('failed') ? 'failed' : 'loading' });
      return;
    }
    this.viewPage?.reloadData({ status: 'ready' });
    // currentPause stands between the stored stamp and the page, so that a pause already over is
    // not listed as one.
    this.viewPage?.reloadSettings([
      ...FAMILY_SWITCHES.map((code) => ({ code, value: family[code] })),
      { code: SettingCode.SchedulePauseDeadlineStamp, value: currentPause(rules.schedulePauseDeadlineStamp) },
      { code: SettingCode.EdifyHistory },
      { code: SettingCode.ClearSchedule },
    ]);
  }

  private async change(code: SettingCode, isOn: boolean): Promise<void> {
    // Looking at the history changes nothing, so it comes before the check.
    if (code === SettingCode.EdifyHistory) return DJumpManager.doJump({ code: 'EdifyHistory' }, this);
    // Leaves before the check below because choosePause makes it itself; otherwise it would be
    // made twice.
    if (code === SettingCode.SchedulePauseDeadlineStamp && isOn) return this.choosePause();
    if (!(await this.rules.checkChangeable())) return;
    if (code === SettingCode.ClearSchedule) this.clear();
    else if (code === SettingCode.SchedulePauseDeadlineStamp) await this.pause(0);
    else if (await this.family.update({ [code]: isOn })) this.tellOpener();
  }

  private async choosePause(): Promise<void> {
    if (!(await this.rules.checkChangeable())) return;
    const deadline = await pickSchedulePause(this, this.rules.value?.schedulePauseDeadlineStamp ?? 0);
    // Compared with undefined and not tested for truth, so that a deadline of 0 would still be
    // written.
    if (deadline !== undefined) await this.pause(deadline);
  }

  /**
   * Takes a deadline in seconds, -1 for a pause without end or 0 for none. If the write does not
   * succeed, neither the plan is announced nor the opener told.
   */
  private async pause(schedulePauseDeadlineStamp: number): Promise<void> {
    if (!(await this.rules.write(() => GuardApi.postParentGuardConfig({ schedulePauseDeadlineStamp })))) return;
    announcePlan();
    this.tellOpener();
  }

  private clear(): void {
    askAndCall(this, {
      message: '确定清空所有设定日程？清空后无法恢复。',
      call: () => GuardApi.postScheduleClear(),
      doneText: '日程已清空',
      // The same two steps that follow a changed pause, as both alter what the plan shows.
      mustFollow: () => {
        announcePlan();
        this.tellOpener();
      },
    });
  }

  /** The week plan shows what holds now. */
  private tellOpener(): void {
    this.emitCallbackListener('refreshCallback', {});
  }
}
