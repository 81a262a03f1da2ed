/*
 * Feeds the device tab: it loads the page's parts, listens to the host, the device and other
 * pages, and turns presses into jumps, playback and lock changes. What arrives goes through
 * `show`, which sifts it, merges it into `home` and passes the news to the page. The subject ties
 * this state to one user, child and device; when it changes, the state starts afresh. Mounting
 * finds the subject first, then opens the page with what was remembered for it, and only then
 * registers listeners and loads. Unmounting remembers the state for the next visit.
 */
import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { refreshAfterChange } from '@/domain/weekPlan/onTimetableChange';
import { scheduleJump } from '@/domain/weekPlan/scheduleJump';
import type { TodaySchedule } from '@/domain/weekPlan/TodaySchedule';
import { dayCodeOf } from '@/domain/weekPlan/weekdays';
import { BaseController, type BaseParams, DApplication, DJumpManager, LatestCall, reasonOf, Utils } from '@/framework';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { askDeviceClock, askListedDay } from '@/framework/device/deviceZone';
import { isAndroidHost, type JumpRecord, type Subscription, VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { VLKNotification } from '@/framework/host/VLKNotification';
import { findSubject } from '@/framework/http/inNameOf';
import { NO_REPLY } from '@/framework/mqtt/MqttCommand';
import { MqttManager } from '@/framework/mqtt/MqttManager';
import { type MqttMessage, readReport } from '@/framework/mqtt/MqttMessage';
import { Consts } from '@/framework/utils/Consts';
import { callOnce } from '@/widgets/flows/callOnce';
import { confirm } from '@/widgets/flows/confirm';
import { UIKit } from '@/widgets/UIKit';
import { AccountApi } from '../../api/AccountApi';
import { createDeviceHomeState, type DeviceHomeState } from '../../deviceHome/DeviceHomeState';
import { findPasswordPage } from '../../deviceHome/findPasswordPage';
import { type FamilyRecord, findSmallBaby, hasChildren } from '../../deviceHome/findSmallBaby';
import { homeParts, type LoadPart } from '../../deviceHome/homeParts';
import { lastDeviceHome } from '../../deviceHome/lastDeviceHome';
import { NewestNews } from '../../deviceHome/NewestNews';
import { readDeviceKind } from '../../deviceHome/readDeviceKind';
import type { AISession } from '../../deviceHome/records/AISession';
import { CurrentBabyEntity } from '../../deviceHome/records/CurrentBabyEntity';
import type { DeviceExtraInfo } from '../../deviceHome/records/DeviceExtraInfo';
import { DeviceNetwork } from '../../deviceHome/records/DeviceNetwork';
import { PlayInfoNotice, PlayNotice } from '../../deviceHome/records/DeviceNotices';
import { readFamilyRecords } from '../../flows/readFamilyRecords';
import { playOnPhone } from '../../playHistory/playOnPhone';
import { AccountDeviceHomeView } from './AccountDeviceHomeView';

interface ConnectNotice {
  /**
   * On Android hosts this names the channel, and only notices of `MQTT` are taken there; other
   * hosts are not asked for it.
   */
  type?: string;
  /** Android hosts; other hosts say `connect`. */
  isConnect?: boolean | string;
  connect?: boolean | string;
}

/** A device that has just come online tells its charge a moment later. */
const DEVICE_SETTLES_AFTER_MS = 2000;

/**
 * The text `false` would be truthy, so the flag is compared as text: true and 'true' give true,
 * false and 'false' give false.
 */
const isTrue = (flag: boolean | string): boolean => String(flag) === 'true';

/** Answers whether the server has taken it. */
async function writeChildLock(isOn: boolean, { enableUnifiedSetting }: DeviceExtraInfo): Promise<boolean> {
  // Without the unified setting the lock is a field of the family, and the answer's data tells
  // whether it was taken. The other way has no answer that is read: it counts as taken unless the
  // call throws.
  if (!enableUnifiedSetting) return Boolean((await AccountApi.updateFamily({ childLock: isOn })).data);
  await deviceSettingCalls.patchSettingItems({ data: [{ id: OptionID.SysCoreChildlockSettingEnable, value: isOn }] });
  return true;
}

/** The device tab. What it shows arrives in parts, from the server, the host and the device itself. */
export class AccountDeviceHomeController extends BaseController<object, AccountDeviceHomeView> {
  override readonly whenSwitched = 'stay';
  /** Missing until the first load or notice; the page can know better for a while. */
  isOnline: boolean | undefined;
  /**
   * Read again when the subject changes. followPower goes by it when the device is offline.
   */
  isSupportCommonSetting = false;

  private home = createDeviceHomeState();
  private readonly news = new NewestNews<DeviceHomeState>();
  /** The user, child and device that all of it belongs to. */
  private subject = '';
  /**
   * Apart from the calls of the parts, because the family decides what the page is about and its
   * failure replaces the whole page.
   */
  private readonly familyCall = new LatestCall(this);
  /**
   * One LatestCall for each loader, made at its first use, so that a newer load of a part competes
   * only with older loads of the same part.
   */
  private readonly partCalls = new Map<LoadPart, LatestCall>();
  /**
   * The loaders whose last attempt failed. The page counts as incomplete until this set is empty
   * again.
   */
  private readonly failedParts = new Set<LoadPart>();
  /**
   * The running wait for an old device's reply to a lock command; the next press replaces it.
   */
  private lockSilence: Subscription | undefined;

  override async controllerMount(params: BaseParams): Promise<void> {
    this.subject = await findSubject();
    // What was remembered for the same subject fills the page before anything is loaded. The kind
    // of device is read anew and wins over the remembered one.
    const home = lastDeviceHome.get(this.subject) ?? this.home;
    this.home = { ...home, ...(await readDeviceKind()) };
    const page = await this.initPageView(AccountDeviceHomeView, { ...params, home: this.home });
    // Awaited before the first initData, because followPower reads it as soon as the family has
    // come.
    this.isSupportCommonSetting = await DeviceCapability.isSupportCommonSetting();

    page
      .on('refreshData', () => {
        // Set without `show`, since the page has already switched its own indicator on. With both
        // copies at true, the later `refreshingData: false` is a change for both.
        this.home.refreshingData = true;
        void this.initData();
      })
      .on('onJump', (jump) => this.onJump(jump))
      .on('onChildlock', (isOn) => void this.onChildlock(isOn))
      .on('onScheduleItemClick', (schedule) => void this.onScheduleItemClick(schedule))
      .on('onPushToDevicePlay', (...content) => void UIKit.showPushTracksToDeviceDialog(this, ...content))
      .on('onPushToPhonePlay', (...play) => playOnPhone(this, ...play))
      .on('onAIRoleItemClick', (session) => this.onAIRoleItemPress(session))
      .on('onCreatBaby', () => VLKNativePlugin.doCreateBaby())
      .on('onCopy', () => void this.onCopy())
      .on('onSwitchDevice', () => this.openFamilyCircle())
      .on('onManage', () => this.openFamilyCircle())
      .on('onEditBabyInfo', () => this.onJump({ code: DJumpManager.NATIVE_BABYINFO_HOME }))
      .on('onBindDebice', () => VLKNativePlugin.doBindDevice());
    this.initNotify();
    // The parents may have changed the child lock or its password on another page.
    const readLock = () => void this.loadPart(homeParts.getDeviceExtraInfo);
    this.on('return', readLock).on('doubt', readLock);
    this.on('online', () => {
      if (this.home.showErrorView || this.home.isIncomplete) void this.initData();
    });
    refreshAfterChange(this, () => void this.loadPart(homeParts.getTodaySchedules));
    void this.initData();
  }

  override controllerUnmount(): void {
    const { home } = this;
    // These are passing states. If they were remembered, the next visit could open with a spinner
    // that no load will end, or with a track that stopped long ago.
    const over = { playedTrack: undefined, isPlaying: false, refreshingData: false, isIncomplete: false };
    if (!home.showErrorView) lastDeviceHome.set(this.subject, { ...home, ...over });
  }

  private initNotify(): void {
    this.registerMqttReceiver();
    this.endWithScreen(listenToHost('NOTIFY_REFRESH_BIGBABY', () => void this.initData()));
    this.endWithScreen(
      listenToHost(
        'changeDevicePlayInfoNotify',
        (notice) => void this.handlePlayInfo(PlayInfoNotice.entityWithObject(notice)),
      ),
    );
    this.addEventListener<ConnectNotice>(VLKNotification.HANDLE_CONNECT_STATUS_CHANGE, (notice) =>
      this.handleConnectStatus(notice),
    );
    this.addEventListener<object>(VLKNotification.HANDLE_DEVICE_PLAY_INFO_CHANGE, (notice) =>
      this.handlePlay(PlayNotice.entityWithObject(notice)),
    );
  }

  /** `since` is the moment when it was asked, for what takes its time to come. */
  private show(update: Partial<DeviceHomeState>, since?: number): void {
    // Answers, timers and notices may arrive when the screen is no longer active.
    if (!this.controllerIsActive) return;
    const news = this.news.sift(this.home, update, since);
    const home = { ...this.home, ...news };
    // Without the child the other parts have nothing to stand on: the failure stays until it is known.
    home.showErrorView = update.showErrorView ?? (home.showErrorView && !home.currentBabyInfo);
    // The failure flag is worked out apart from the sifted news, so it can change while `news` is
    // empty. An example is a first load that failed: a banner that arrives later leaves the flag
    // on, as there is still no child.
    const hasNews = Object.keys(news).length > 0 || home.showErrorView !== this.home.showErrorView;
    this.home = home;
    // The flag goes along each time, because the page's reloadData takes a missing one as false
    // and would hide the failure.
    if (hasNews) this.viewPage?.reloadData({ ...news, showErrorView: home.showErrorView });
  }

  // ---- Loading ----

  /** Each part comes when it comes and changes nothing but its own place. */
  async initData(): Promise<void> {
    // Who tries again sees that the page loads.
    if (this.home.showErrorView) this.show({ showErrorView: false, refreshingData: true });
    // The reset has to be over before the loads begin: each loader is given `home`, and a later
    // reset would wipe out what the first answers brought.
    await this.leaveOthersBehind();
    // The child may be abroad with the device: all pages go by its day.
    void askDeviceClock();
    // From here on nothing is awaited, so a slow or failing part does not hold up the others.
    void this.refreshPower();
    void this.getFamilyListNew();
    void this.loadPart(homeParts.getDeviceExtraInfo);
    void this.loadPart(homeParts.getBanner);
    void this.loadPart(homeParts.getEntries);
    void this.loadPart(homeParts.getDeviceLocationLatest);
    void this.loadPart(homeParts.getAlbumPlayHistory);
    void this.loadPart(homeParts.getTrackPlayHistory);
    void this.loadPart(homeParts.getTodaySchedules);
  }

  /** Nothing that was loaded for another child or device, or heard of it, says anything of this one. */
  private async leaveOthersBehind(): Promise<void> {
    const subject = await findSubject();
    // The same subject keeps what it shows, so a plain refresh does not blank the page.
    if (subject === this.subject) return;
    this.subject = subject;
    // Unknown rather than offline: with false, the next device message would already turn the page
    // to online in onReceiveMqttMessage, before the new device's state was read.
    this.isOnline = undefined;
    this.failedParts.clear();
    this.isSupportCommonSetting = await DeviceCapability.isSupportCommonSetting();
    this.show({ ...createDeviceHomeState(), ...(await readDeviceKind()) });
  }

  private async loadPart(load: LoadPart): Promise<void> {
    try {
      await this.readPart(load);
    } catch (failure) {
      Logger.info('A part of the device home stays as it was.', failure);
      // The failed part keeps its old content; `isIncomplete` only adds the row from which
      // everything can be loaded again.
      this.failedParts.add(load);
      this.refusal = reasonOf(failure);
      this.show({ isIncomplete: true });
    }
  }

  /**
   * Passes on what the loader throws, so the caller decides what a failure means: loadPart turns
   * it into a mark on the page, onChildlock leaves it to callWithWait.
   */
  private async readPart(load: LoadPart): Promise<void> {
    const call = this.partCalls.get(load) ?? new LatestCall(this);
    this.partCalls.set(load, call);
    // Taken before the request leaves, so that a notice which arrives meanwhile is known to be
    // newer than the answer.
    const since = this.news.now();
    // The part is wrapped because a loader may answer undefined. Unwrapped, that would look like a
    // run without a result, and the part would stay marked as failed.
    const answer = await call.run(async () => ({ part: await load(this.home) }));
    if (!answer) return;
    this.failedParts.delete(load);
    this.show({ ...answer.part }, since);
    // Shown without `since`, because how many parts are missing is known now, not when the request
    // left.
    this.show({ isIncomplete: this.failedParts.size > 0 });
  }

  private async refreshPower(): Promise<void> {
    const since = this.news.now();
    // Number lets 1 and '1' both count as charging.
    const isCharge = Number(await VLKNativePlugin.getDeviceIsCharge()) === 1;
    this.show({ isCharge, power: await VLKNativePlugin.getDevicePower() }, since);
  }

  private async getFamilyListNew(): Promise<void> {
    try {
      // The two answers are taken as a pair, because the device is looked up in the families by
      // means of the child.
      const answer = await this.familyCall.run(async () => {
        const [families, { data: baby }] = await Promise.all([
          readFamilyRecords(),
          deviceSettingCalls.getCurrentBabyInfo(),
        ]);
        // Only who has no child yet has none in use.
        if (!baby && hasChildren(families as FamilyRecord[])) throw new Error('The server names no current baby.');
        return { families, baby };
      });
      if (!answer) return;
      // The host is told before the subject is asked for again, since the telling can change it.
      // If it does, initData adopts the new subject and loads everything once more, this method
      // included; otherwise the family is shown.
      this.tellHost(answer.families, answer.baby);
      // The host has learned of another device: what was asked before was asked for the old one.
      if ((await findSubject()) !== this.subject) await this.initData();
      else await this.showFamily(answer.families, answer.baby);
    } catch (failure) {
      Logger.info('The device home has no family.', failure);
      // A screen that has gone must not empty the host's families for the pages that are still
      // there.
      if (!this.controllerIsActive) return;
      // Without arguments both the families and the child are handed over as undefined.
      this.tellHost();
      lastDeviceHome.forget();
      this.show({ showErrorView: true, refusal: reasonOf(failure) ?? '', refreshingData: false });
    }
  }

  private tellHost(families?: object[], babyInfo?: object): void {
    // Android takes the list itself, other hosts an object around it. Undefined passes unwrapped
    // in both cases, while an empty list still goes as a list.
    VLKNativePlugin.setFamilies(families && (isAndroidHost() ? families : { families }));
    VLKNativePlugin.setCurrentBaby({ babyInfo });
    // Sent last, when the families and the child have both been handed over.
    VLKNativePlugin.notifyToNative('NOTIFY_MAIN_STATUS_BAR', {});
  }

  private async showFamily(families: object[], baby?: object): Promise<void> {
    const currentBabyInfo = CurrentBabyEntity.entityWithObject(baby);
    const currentDevice = findSmallBaby(families as FamilyRecord[], currentBabyInfo);
    // followPower reads this field further down, so it has to be set before that call.
    this.isOnline = await DeviceUtil.isDeviceOnline();
    // When no device matches, `currentDevice` becomes an empty object and `showNoBabyView` carries
    // the fact that there is none.
    this.show({
      currentBabyInfo,
      isOnline: this.isOnline,
      currentDevice: currentDevice ?? {},
      showNoBabyView: !currentDevice,
      refreshingData: false,
    });
    // This part and the AI sessions are loaded only now, so that the `home` they are given already
    // holds the child.
    if (currentDevice) void this.loadPart(homeParts.getBabyCEFRLevel);
    if (currentBabyInfo.hasDevice) this.followPower();
    this.askForNetwork();
    void this.loadPart(homeParts.getAIBotInteractionLatestSessions);
  }

  /** A device that is online tells its charge itself; for another one the server has its last report. */
  private followPower(): void {
    if (this.isOnline) this.startTimer(() => void this.refreshPower(), DEVICE_SETTLES_AFTER_MS);
    else if (this.isSupportCommonSetting) void this.loadPart(homeParts.getBatteryCapacityLatest);
  }

  // ---- The device's own state ----

  private askForNetwork(): void {
    // Nothing is awaited here: the signal comes back as a message and is shown by
    // onReceiveMqttMessage.
    void this.sendMqtt({ cmd: Consts.MQTT_CMD.GetWifiSignal });
  }

  /**
   * While `isOnline` is undefined a message leaves it alone; the first load or notice decides. If
   * the field says true but the page shows offline, as getDeviceStatus can leave them, a message
   * brings the two together again.
   */
  override onReceiveMqttMessage({ cmd, body }: MqttMessage): void {
    if (cmd === Consts.MQTT_CMD.GetWifiSignal) {
      this.show({ currentWifi: DeviceNetwork.entityWithObject(readReport(body)) });
    }
    // Whoever speaks is there.
    if (this.isOnline === false || (this.isOnline && !this.home.isOnline)) this.changeOnline(true);
  }

  /**
   * Changes the field and the page together, whereas getDeviceStatus changes the page alone.
   */
  private changeOnline(isOnline: boolean): void {
    this.isOnline = isOnline;
    this.show({ isOnline });
  }

  private handleConnectStatus(notice: ConnectNotice): void {
    const flag = isAndroidHost() ? notice.isConnect : notice.connect;
    const isOfOtherChannel = isAndroidHost() && notice.type !== 'MQTT';
    // An empty notice only says that something changed, so the host's stored state is read
    // instead. A notice without the flag of this kind of host, or of another channel, is dropped.
    // On Android `{ type: 'MQTT', isConnect: 'true' }` goes on as true.
    if (Utils.isEmptyObject(notice)) void this.getDeviceStatus();
    else if (flag !== undefined && !isOfOtherChannel) this.takeConnection(isTrue(flag));
  }

  private takeConnection(isOnline: boolean): void {
    // A repeated notice does not start the timers again, but the page may show something else than
    // the field, so the stored state is read for it.
    if (isOnline === this.isOnline) {
      void this.getDeviceStatus();
      return;
    }
    this.changeOnline(isOnline);
    if (isOnline) {
      this.startTimer(() => {
        void this.refreshPower();
        this.askForNetwork();
      }, DEVICE_SETTLES_AFTER_MS);
    } else {
      this.show({ isPlaying: false });
      // The field is false by now, so this asks the server for the last battery report, provided
      // that common settings are supported.
      this.followPower();
    }
  }

  /** The state that the host has stored is shown, but the next notice is judged by the one before. */
  private async getDeviceStatus(): Promise<void> {
    const since = this.news.now();
    this.show({ isOnline: await DeviceUtil.isDeviceOnline() }, since);
  }

  private async handlePlayInfo({ power, charge, childLock }: PlayInfoNotice): Promise<void> {
    // Taken before the awaits below, so that a later notice which overtakes this one is not
    // overwritten by it.
    const since = this.news.now();
    // A missing or zero power is replaced by the figure that the host holds.
    const update = {
      power: power || (await VLKNativePlugin.getDevicePower()),
      isCharge: Number(charge) === 1,
    };
    this.show(update, since);
    // Only an old device's lock is taken from the notice; for the others it is read with the extra
    // info.
    if (childLock === undefined || !(await DeviceUtil.isOldDevice())) return;
    this.show({ childLock: isTrue(childLock) }, since);
  }

  private handlePlay({ state, track }: PlayNotice): void {
    // A `play` without a track name changes nothing, and neither does a state other than these
    // two.
    if (state === 'play' && track.name) this.show({ playedTrack: track.name, isPlaying: true });
    if (state === 'stop') this.show({ isPlaying: false });
  }

  // ---- The child lock ----

  async onChildlock(isOn: boolean): Promise<void> {
    // Kept from the moment of the press, because the awaits below may outlast a switch to another
    // child.
    const { subject, home } = this;
    const { extraInfoData } = home;
    // Four cases follow. If the settings are not loaded, the press only loads them. With the
    // unified setting but no password, the parent is asked to set one. An old device without the
    // unified setting gets a command through the host. In the remaining cases the server is
    // written to.
    if (!extraInfoData) {
      // Until it is read nobody knows how the lock is set, nor where it is written.
      await this.callWithWait(() => this.readPart(homeParts.getDeviceExtraInfo));
    } else if (extraInfoData.enableUnifiedSetting && !extraInfoData.unlockPwd) {
      // The press ends with the question: afterwards the settings are only read again, and the
      // lock itself is not switched.
      await this.askForPassword();
    } else if (!extraInfoData.enableUnifiedSetting && (await DeviceUtil.isOldDevice())) {
      // The device answers with its new state, if it hears it at all.
      this.inItsName(() => VLKNativePlugin.sendChildlock(isOn));
      // An earlier press may still be waiting, and its timer would compare the lock with a value
      // that is no longer wanted.
      this.lockSilence?.remove();
      this.lockSilence = this.startTimer(() => {
        // The reply arrives as a play info notice, and handlePlayInfo puts it into
        // `home.childLock`. If that has the wanted value when the time is up, nothing is said.
        if (subject === this.subject && this.home.childLock !== isOn) this.showErrorToast(NO_REPLY);
      }, MqttManager.TIME_OUT);
    } else {
      // Reads the lock back through the loader, without showing it. It gives true if the lock is
      // as wanted and undefined otherwise, but not false.
      const find = async () => (await homeParts.getDeviceExtraInfo(home))?.childLock === isOn || undefined;
      const isWritten = await callOnce(this, () => writeChildLock(isOn, extraInfoData), { find });
      // By now the page may show another child.
      if (isWritten && subject === this.subject) this.show({ childLock: isOn });
    }
  }

  private async askForPassword(): Promise<void> {
    const message = '童锁需要设置锁屏密码，用于临时解锁Velko，是否前往设置？';
    if (await confirm(this, message, { enterTitle: '去设置' })) await this.openPasswordPage();
  }

  private async openPasswordPage(): Promise<void> {
    // Travels as a parameter of the password page, which can call it to have the settings read
    // again here.
    const refreshCallback = () => void this.loadPart(homeParts.getDeviceExtraInfo);
    this.onJump({ code: await findPasswordPage(), params: { refreshCallback } });
  }

  // ---- Other pages ----

  onJump(jump?: JumpRecord): void {
    // Cards pass on what they have, such as `cefrData?.jump`, so a jump may be missing or have no
    // code.
    if (!jump?.code) return;
    // The schedule list gets no parameters at all, not even those of the jump. For other pages
    // `isMain` is spread last and wins over a value they bring.
    const params = jump.code === 'SchedulePlanList' ? {} : { ...jump.params, isMain: true };
    void DJumpManager.doJump({ ...jump, params }, this);
  }

  async onScheduleItemClick(schedule: TodaySchedule): Promise<void> {
    // On its page the schedule can be taken out of this weekday for good.
    const today = await this.callWithWait(askListedDay);
    // Without a day there is no jump, because the schedule's page is told which weekday it was
    // opened from.
    const jump = today && scheduleJump(schedule, dayCodeOf(today));
    if (jump) void DJumpManager.doJump(jump, this);
  }

  onAIRoleItemPress({ sessionId, type, name }: AISession): void {
    this.onJump({ code: 'ChatAIRoleDetail', params: { sessionId, interactionType: type, title: name } });
  }

  /** There babies and their devices are chosen, bound and removed. */
  private openFamilyCircle(): void {
    this.onJump({ code: 'AccountFamilyCircle' });
  }

  private async onCopy(): Promise<void> {
    // Awaited, so that the toast appears only after the clipboard call has finished.
    await Utils.setClipboardContent(String(this.home.currentBabyInfo?.deviceId ?? ''));
    DApplication.showToast('已复制ID');
  }
}
