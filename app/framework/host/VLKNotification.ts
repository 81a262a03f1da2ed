/*
 * Passes host events on to the app along two paths: the shared hub, where many listeners can hear
 * an event under its own name, and single callback slots that screens assign. `init()` subscribes
 * to everything and `release()` drops it again, with one bag holding the subscriptions in between.
 * Device messages go straight to the MQTT manager, and app state changes come from React Native
 * instead of the host.
 */
import { AppState } from 'react-native';
import { DApplication } from '../application/DApplication';
import { MqttManager } from '../mqtt/MqttManager';
import { SubscriptionBag } from '../utils/SubscriptionBag';
import type { HostEventName, HostEvents } from './HostModules';
import { listenToHost } from './listenToHost';
import { VLKNativePlugin } from './VLKNativePlugin';

/** Events of the host that reach the app's hub under the same name. */
const EVENTS = {
  HANDLE_UPDATE_DEIVCE_NOTIFY: 'handleUpdateDeviceNotify',
  HANDLE_DEVICE_PLAY_INFO_CHANGE: 'handleDeivcePlayInfoChange',
  HANDLE_DEVICE_STATUS_CHANGE: 'handleDeviceStatusChange',
  HANDLE_CONNECT_STATUS_CHANGE: 'handleConnectStatusChange',
  HANDLE_FROM_GROUP_SCAN_RESULT: 'handleFromGroupScanResult',
  HANDLE_MUSIC_PLAYER_NOTIFY: 'handleMusicPlayerNotify',
  HANDLE_RECHARGE_NOTIFY: 'handleRechargeNotify',
  HANDLE_CHAT_UPDATE_NOTIFY: 'handleChatUpdateNotify',
  HANDLE_CHAT_REFRESH_STATUS_NOTIFY: 'handleChatRefreshStatusNotify',
  HANDLE_GROUP_JOIN_SUCCESS_NOTIFY: 'handleGroupJoinSuccessNotify',
  HANDLE_GROUP_PASS_CERTIFICATION_NOTFIY: 'handleGroupPassCertifacationNotify',
  HANDLE_GROUP_UPDATE_NOTIFY: 'handleGroupUpdateNotify',
  HANDLE_EDIFY_STATUS_CHANGE_NOTIFY: 'handleEdifyStatusChangeNotify',
  HANDLE_PLAYER_CURRENT_TIMER_CHANGE_NOTIFY: 'handlePlayerCurrentTimerChangeNotify',
  HANDLE_MISSION_SCORE_TASK_COMPLETE_RESULT: 'handleMissionScoreTaskCompleteResult',
  NOTIFY_PLAY_AI_AUDIO: 'notifyPlayAiAudio',
  HANDLE_NET_INFO_CHANGE_NOTIFY: 'netInfoChange',
} as const satisfies Record<string, HostEventName>;

/**
 * The codes have a gap at 10008, so they can't be walked through as a range.
 */
const PLAYER_STATES = {
  MUSIC_PALYER_LOADING: 10001,
  MUSIC_PALYER_PALYING: 10002,
  MUSIC_PALYER_PAUSE: 10003,
  MUSIC_PALYER_ERROR: 10004,
  MUSIC_PALYER_COMPLETE: 10005,
  MUSIC_PALYER_NEXT: 10006,
  MUSIC_PALYER_PREVIOUS: 10007,
  MUSIC_PALYER_PLAYER_PAUSE: 10009,
  MUSIC_PALYER_PLAYER_PLAY: 10010,
} as const;

/**
 * A slot holds one callback, so a second screen that assigns it replaces the first.
 */
type Slot<T = unknown> = ((notice: T) => void) | null;
type SlotOf<Name extends HostEventName> = Slot<HostEvents[Name]>;

/** A screen sets the slots that it wants to hear of and empties them when it closes. */
class Slots {
  onNetInfoChangeNotify: SlotOf<'netInfoChange'> = null;
  onAppStateChangeNotify: Slot<{ status: string }> = null;
  onChatUpdateNotify: SlotOf<'handleChatUpdateNotify'> = null;
  onChatRefreshStatusNotify: SlotOf<'handleChatRefreshStatusNotify'> = null;
  onDevicePlayInfoChange: SlotOf<'handleDeivcePlayInfoChange'> = null;
  onDeviceStatusChange: SlotOf<'handleDeviceStatusChange'> = null;
  /**
   * Typed by hand because `connect` may have been filled in from `isConnect`. The text 'false' is
   * truthy, so a callback has to compare the value, not just test it.
   */
  onDeviceConnectStatusChange: Slot<{ connect: boolean | 'false' }> = null;
  onEdifyTimeModify: SlotOf<'edifyTimeModify'> = null;
  onEdifyStatusChangedNotify: SlotOf<'handleEdifyStatusChangeNotify'> = null;
  onOralCompleteSubscription: SlotOf<'oralComplete'> = null;
  onOralVolumeSubscription: SlotOf<'oralVolume'> = null;
  onUpdateScheduleRemindTrack: SlotOf<'updateScheduleRemindTrack'> = null;
}

/** Which slot hears of which event of the host. */
const SLOT_EVENTS: Record<Exclude<keyof Slots, 'onAppStateChangeNotify'>, HostEventName> = {
  onNetInfoChangeNotify: 'netInfoChange',
  onChatUpdateNotify: EVENTS.HANDLE_CHAT_UPDATE_NOTIFY,
  onChatRefreshStatusNotify: EVENTS.HANDLE_CHAT_REFRESH_STATUS_NOTIFY,
  onDevicePlayInfoChange: EVENTS.HANDLE_DEVICE_PLAY_INFO_CHANGE,
  onDeviceStatusChange: EVENTS.HANDLE_DEVICE_STATUS_CHANGE,
  onDeviceConnectStatusChange: EVENTS.HANDLE_CONNECT_STATUS_CHANGE,
  onEdifyTimeModify: 'edifyTimeModify',
  onEdifyStatusChangedNotify: EVENTS.HANDLE_EDIFY_STATUS_CHANGE_NOTIFY,
  onOralCompleteSubscription: 'oralComplete',
  onOralVolumeSubscription: 'oralVolume',
  onUpdateScheduleRemindTrack: 'updateScheduleRemindTrack',
};

/** Android hosts have another name for the flag that tells whether the device can be reached. */
const withConnect = (notice: { isConnect?: unknown }): object =>
  notice.isConnect === undefined ? notice : { connect: notice.isConnect, ...notice };

class Notification extends Slots {
  private readonly hostEvents = new SubscriptionBag();

  /** Lets the notices of the host reach the screens, and the messages of the device the command layer. */
  init(): void {
    // Drops earlier subscriptions first; otherwise a second `init()` would deliver each notice
    // twice.
    this.release();
    for (const name of Object.values(EVENTS)) this.listen(name, (notice) => DApplication.emit(name, notice));
    for (const [slot, name] of Object.entries(SLOT_EVENTS)) {
      // The slot is looked up when the event arrives, so a callback set after `init()` is heard
      // and an empty slot is skipped. `{ isConnect: false }` arrives as `{ connect: false,
      // isConnect: false }`; a `connect` already in the notice wins, as it is spread last.
      this.listen(name, (notice) => (this as unknown as Record<string, Slot>)[slot]?.(withConnect(notice)));
    }
    this.listen('deviceMessage', (event) => MqttManager.getInstance().dispatchMessage(event));
    this.hostEvents.add(AppState.addEventListener('change', (state) => this._handleAppStateChange(state)));
  }

  /**
   * Slots keep their callbacks, so they work again after the next `init()`.
   */
  release(): void {
    this.hostEvents.removeAll();
  }

  private listen(eventName: HostEventName, handler: (notice: object) => void): void {
    this.hostEvents.add(listenToHost(eventName, handler));
  }

  _handleAppStateChange(state?: string): void {
    // An undefined or empty state is dropped; 'Active' would reach the slot as `{ status: 'active'
    // }`.
    if (state) this.onAppStateChangeNotify?.({ status: state.toLowerCase() });
  }

  /**
   * Asks the host afresh on each call. Only `true` and 1 count as online, so 0 or an undefined
   * answer gives 'offline', while a rejected call rejects here too.
   */
  async getNetInfoConnected(): Promise<{ type: 'online' | 'offline' }> {
    const connected = await VLKNativePlugin.isNetworkConnected();
    return { type: connected === true || connected === 1 ? 'online' : 'offline' };
  }
}

/**
 * `Object.assign` returns the same instance, so slots set on the export are the ones `init()`
 * reads, and event names and player codes sit beside them.
 */
export const VLKNotification = Object.assign(new Notification(), EVENTS, PLAYER_STATES);
