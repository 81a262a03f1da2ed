/*
 * Runs the home page of the parents' guard for the current device. It first gathers what the page
 * needs as arguments, then connects the page's events, and then loads the rules, whose changes
 * reach the page through the callback given to GuardRules. The other guards are found last and set
 * as state of their own.
 */
import { GuardRules, isGuardedDeviceOnline } from '@/domain/parentRules/GuardRules';
import { BaseController, DApplication, DJumpManager } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { ChildLock } from '../../../rules/ChildLock';
import { findOtherGuards } from './otherGuards';
import { ParentGuardHomeView } from './ParentGuardHomeView';

/** Today's rules at a glance, and the way to all others. */
export class ParentGuardHomeController extends BaseController<object, ParentGuardHomeView> {
  private readonly rules = new GuardRules(this, (loaded) => this.viewPage?.reloadData(loaded));

  /**
   * The arguments are awaited before the page is made: a device id of 0 means no device, and
   * missing names become empty texts.
   */
  override async controllerMount(): Promise<void> {
    const { codeName = '', deviceName = '' } = await DeviceUtil.getDeviceInfo();
    const hasDevice = (await DApplication.getCurrentDeviceId()) !== 0;
    const page = await this.initPageView(ParentGuardHomeView, { hasDevice, deviceType: codeName, deviceName });
    const lock = new ChildLock(this, this.rules);
    page
      .on('onPressOpenLock', (childLock) => void lock.turn(!childLock))
      .on('onPressTitle', (type) => this.openPage('DeviceUseTimeSetup', { type }))
      .on('onPressMoreModule', (jump) => void DJumpManager.doJump(jump, this))
      .on('onReloadPress', this.rules.reload);
    // Started before the other guards are awaited, so that the rules do not wait for them.
    this.rules.reload();
    page.setState({ otherGuards: await findOtherGuards() });
  }

  /** The device may have come or gone, and time has run on. */
  override viewDidAppear(): void {
    // The page may not exist yet when this is answered, hence the optional call.
    void isGuardedDeviceOnline().then((isOnline) => this.viewPage?.setState({ isOnline }));
    // Without a value there is nothing to refresh; the reload of controllerMount brings the first
    // one.
    if (this.rules.value) this.rules.refresh();
  }
}
