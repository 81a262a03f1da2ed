/*
 * Shows the main settings page of a device: user and banner above, then the event rows and setting
 * rows the server arranges. The three parts load independently, so a slow or failed banner does
 * not hold up the rows. The user is read several times, since the host may learn late who signed
 * in. Each result goes into the view, whose events come back here as jumps to other pages.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { ServerRow } from '@/domain/deviceSettings/ServerRow';
import { ApiUtils } from '@/domain/shared/ApiUtils';
import { type BaseParams, DApplication, DJumpManager, LatestCall, Utils } from '@/framework';
import { isAndroidHost, type UserInfo } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { SettingApi } from '../../../api/SettingApi';
import { PageData } from '../../../data/PageData';
import { listOf } from '../../../data/readers';
import { DefStyle } from '../../../options/DefOption';
import { BadgeJumpOption } from '../../../options/JumpOption';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { SettingItem } from '../../../records/SettingItem';
import type { Row } from '../../../rows/Row';
import { BabySettingView } from './BabySettingView';
import { readSettingItems } from './readSettingItems';

/** The host may only learn a little later who has just signed in. */
const USER_KNOWN_MS = 2000;

const ROW_STYLE = DefStyle.create({ iconSize: 24 });

/** All settings of the current device, as the server arranges them for it. */
export class BabySettingController extends BaseSettingController {
  /** None for a guest. */
  private user: UserInfo | null | undefined;
  /**
   * Shared by all banner requests, as a refresh may start one while another is still running.
   */
  private readonly banner = new LatestCall(this);

  override getInitPageView(): typeof BabySettingView {
    return BabySettingView;
  }

  override async controllerMount(params: BaseParams): Promise<void> {
    // The base class mounts first; the handlers below need its `viewPage`.
    await super.controllerMount({ ...params, areTabsOver: !isAndroidHost() } as BaseParams);
    (this.viewPage as BabySettingView)
      .on('onSetting', () => void this.openOwn('AccountSetting'))
      .on('onNotification', () => void this.openOwn('Notification'))
      .on('onCopy', () => void this.copyId())
      .on('onSearch', () => void DJumpManager.doJump({ code: 'SettingSearch', isNewControl: true }, this))
      .on('onJump', (jump) => void DJumpManager.doJump(jump, this));
  }

  override async initPage(): Promise<void> {
    // Changed notices touch only the rows, so this calls the base refresh and leaves user and
    // banner alone. The listeners are set before the rows are awaited, so they already work during
    // the first load.
    this.addEventListener('noticeListCallback', () => super.refresh());
    // The host's listener is tied to the screen, so it does not outlive the page.
    this.endWithScreen(listenToHost('NOTIFY_REFRESH_BIGBABY', () => this.refresh()));
    this.startTimer(() => void this.showUser(), USER_KNOWN_MS);
    // Not awaited: the rows must not wait for an advertisement.
    void this.showBanner();
    await this.showRows();
  }

  override viewDidAppear(): void {
    super.viewDidAppear();
    // Read again at each appearance, because the user may have signed in or changed on a page that
    // covered this one.
    void this.showUser();
  }

  override refresh(): void {
    void this.showUser();
    void this.showBanner();
    super.refresh();
  }

  private async showRows(): Promise<void> {
    const { rows } = this;
    // Events and settings are separate sources, each with its own rows. The events share one
    // group, while the settings get a group for each inner list.
    const events = new PageData(this, listOf(ServerRow, SettingApi.getBabySettingEventItems));
    // Passes on the ids found in the items, so their values can be asked for before the rows need
    // them.
    const items = new PageData(this, () => readSettingItems((ids) => this.netUtils.askAhead(ids)));
    await rows.show(
      rows.from(events, () => [rows.group({}, ...events.data.map((event) => this.makeEvent(event)))]),
      rows.from(items, () => items.data.map((group) => rows.group({}, ...group.map((item) => this.makeItem(item))))),
    );
  }

  private makeEvent({ name, iconUrl: icon, count, jump }: ServerRow): Row {
    // The page's own entries come last and win over server params of the same name. The callback
    // lets the opened page refresh this one.
    const params = { ...jump?.params, refreshCallback: () => this.refresh(), isMain: true };
    return BadgeJumpOption.create({ name, icon, viewStyle: ROW_STYLE, count, jump: jump && { ...jump, params } });
  }

  /**
   * The server decides the kind of row: with `enableSwitch` it is a switch on the item's setting,
   * otherwise a jump. An item without a jump keeps none and does not get an empty one.
   */
  private makeItem({ name, iconUrl: icon, jump, enableSwitch, settingFiled: id }: SettingItem): Row {
    const look = { name, icon, viewStyle: ROW_STYLE };
    if (enableSwitch) {
      // Only the switch of the child lock itself asks for the lock.
      return this.rows.switch({ ...look, id, needsLock: id === OptionID.SysCoreChildlockSettingEnable });
    }
    return this.rows.jump({ ...look, jump: jump && { ...jump, params: { ...jump.params, isMain: true } } });
  }

  // ---- Above the rows ----

  private async showUser(): Promise<void> {
    // Null stands for a guest, so after the first answer the field is no longer undefined.
    this.user = (await DApplication.getUserInfo()) ?? null;
    this.reloadSettingViewObject({ userInfo: this.user });
  }

  /** The page does without it. */
  private async showBanner(): Promise<void> {
    try {
      const answer = await this.banner.run(() => ApiUtils.getLineAd('babyPageBanner'));
      // Only the first advertisement is shown. An empty answer leaves the banner as it was.
      if (answer) this.reloadSettingViewObject({ adData: answer.data?.[0] });
    } catch (failure) {
      // A failure ends here; thrown further it would be unhandled, since the callers do not wait.
      Logger.info('The settings have no banner.', failure);
    }
  }

  /** What only a signed-in user has. The host may not have told yet who that is. */
  private async openOwn(code: 'AccountSetting' | 'Notification'): Promise<void> {
    // Asks the host once more before taking the user for a guest. If there is still no uid, the
    // login page opens in place of the wanted one.
    if (!this.user?.uid) await this.showUser();
    this.openPage(this.user?.uid ? code : DJumpManager.NATIVE_LOGIN_HOME);
  }

  private async copyId(): Promise<void> {
    await Utils.setClipboardContent(String(this.user?.uid ?? 0));
    DApplication.showToast('已复制ID');
  }
}
