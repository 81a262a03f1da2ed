/*
 * Runs the shorter settings page of the parents' guard. The rules are loaded through GuardRules,
 * whose callback hands each new state to the page, and the page's presses come back here as
 * changes to those rules. The lock, the daily time and today's time are each left to a helper that
 * is given the same rules object.
 */
import { GuardRules, isGuardedDeviceOnline } from '@/domain/parentRules/GuardRules';
import { dayTypeOf } from '@/domain/parentRules/ParentGuardConfig';
import { BaseController, DApplication } from '@/framework';
import { deviceTime } from '@/framework/utils/zones';
import { GuardApi } from '../../../api/GuardApi';
import { ChildLock } from '../../../rules/ChildLock';
import { changeDailyTime, changeTodaysTime } from '../../../rules/useTime';
import { ParentGuardSettingView } from './ParentGuardSettingView';

/**
 * A function and not a constant, so that a press after midnight changes the setting of the new
 * day.
 */
const today = () => dayTypeOf(deviceTime());

/** The rules that matter most, for devices without the newer home of the parents' guard. */
export class ParentGuardSettingController extends BaseController<object, ParentGuardSettingView> {
  private readonly rules = new GuardRules(this, (loaded) => this.viewPage?.reloadData(loaded));

  override async controllerMount(): Promise<void> {
    const hasDevice = (await DApplication.getCurrentDeviceId()) !== 0;
    const page = await this.initPageView(ParentGuardSettingView, { hasDevice });
    const { rules } = this;
    const lock = new ChildLock(this, rules);
    // The temporary change starts from the time left today as the rules now hold it, or from 0
    // while none are loaded.
    page
      .on('onPressLock', (childLock) => void lock.turn(!childLock))
      .on(
        'onSwitchTodayUseTime',
        (limitDeviceUse) => void rules.change(() => GuardApi.postParentGuardUserSeting({ limitDeviceUse }, today())),
      )
      .on('onPressModifyTodayUseTime', (seconds) => void changeDailyTime(this, rules, today(), seconds))
      .on('onPressTemporaryModifyUseTime', () => void changeTodaysTime(this, rules, rules.value?.restUseDuration ?? 0))
      .on('onPressModifyParentPassword', () => void rules.openPasswordPage())
      .on('onReloadPress', rules.reload);
    rules.reload();
  }

  /**
   * Asked at each appearance, as the device may have gone on or off while another page was in
   * front.
   */
  override viewDidAppear(): void {
    void isGuardedDeviceOnline().then((isOnline) => this.viewPage?.setState({ isOnline }));
  }
}
