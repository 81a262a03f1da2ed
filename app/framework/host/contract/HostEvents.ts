import type { ScannedBleDevice } from './BleModule';
import type { PaymentResult } from './RechargePluginModule';

/** Something has happened; there is nothing to read. */
type Notice = Record<string, unknown>;

/** How the speaking exercise goes. "0" the recording began, "4" the material is there, others are failures. */
export interface OralReport {
  oralStatus?: string;
  path?: string;
  errorCode?: number;
  description?: string;
  result?: { overall?: number; rank?: number; info?: { volume?: number } };
  recordId?: string;
  audioUrl?: string;
}

/** A time that was chosen on the host's page; -1 is a new one. Sundays are 0, the duration is in seconds. */
interface EdifyTimes {
  index: number;
  data: { week: number[]; start: number | string; duration: number }[];
}

/** One answer of an AI role. */
export interface AiReply {
  /** "SPEAKING" while a spoken reply is to be played, "AUDIO", "EDIFY", "TXT" or "IMG". */
  type: string;
  path?: string;
  duration?: number;
  message?: string;
  /** A plan as JSON text. */
  edify?: string;
}

export interface ScheduleTrack {
  trackId?: number | string;
  trackName?: string;
  sourceId?: number | string;
  sourceName?: string;
}

/** Every event of the host, with its record. The server's and the device's fields in it may be missing. */
export interface HostEvents {
  // Containers
  MainControllerViewDisappear: { bundleName?: string; rootTag?: number; uuid?: string; fromPage?: string };
  EVENT_SCREEN_CHANGE: { width: number; height: number };

  // The account
  NOTIFY_REFRESH_BIGBABY: Notice;
  familyCircleUpdateEventNotify: Notice;
  MissionScoreTaskCompleteEvent: Notice;
  handleMissionScoreTaskCompleteResult: { data?: { taskId?: number | string; taskType?: number | string } };
  handleRechargeNotify: PaymentResult;

  // The current device. `mqtt` is a message as JSON text.
  deviceMessage: { mqtt: string };
  handleConnectStatusChange: { type?: string; isConnect?: boolean; connect?: boolean; offlineType?: number };
  handleDeviceStatusChange: { state?: number | string; desc?: string };
  handleDeivcePlayInfoChange: { state?: string; channel?: unknown; track?: unknown; deviceStatus?: unknown };
  changeDevicePlayInfoNotify: { power?: number; charge?: number; childLock?: boolean };
  handleUpdateDeviceNotify: Notice;
  NOTIFY_GET_WIFI_SIGNAL: { data?: { ssid?: string } };
  NOTIFY_GET_DEVICE_ACTIVITIES_WIFI: { data?: string[] };
  Notification_UPDATE_DEVICE_APP_EVENT: { data?: { status?: string; extra?: Record<string, unknown> } };
  Notification_UNINSTALL_DEVICE_APP_EVENT: { data?: { packageName?: string; type?: number; desc?: string } };
  /** 0: the download has started, -2: the device is full. */
  Notification_ADD_DOWN_LOAD_APP_EVENT: { data?: { code?: number } };
  /** 200: the list on the server is up to date. */
  Notification_REFRESH_DOWN_LIST_EVENT: { data?: { code?: number } };

  // The host's own pages
  NOTIFY_DEVICE_SETTING_WEEKS: Notice;
  NOTIFY_LOCATION_ADDRESS_SETTING: Notice;
  NotifyReplaceNfc: Notice;
  EventEdifyTimeModify: Notice;
  edifyTimeModify: EdifyTimes;
  EdifyStatusChangedNotify: Notice;
  handleEdifyStatusChangeNotify: Notice;
  updateScheduleRemindTrack: ScheduleTrack;

  // Groups and chat
  handleFromGroupScanResult: Notice;
  handleGroupJoinSuccessNotify: Notice;
  handleGroupPassCertifacationNotify: Notice;
  handleGroupUpdateNotify: Notice;
  handleChatUpdateNotify: Notice;
  handleChatRefreshStatusNotify: Notice;
  notifyPlayAiAudio: AiReply;

  // The phone
  netInfoChange: { type: string };
  /** The track that the phone's player plays now, if any. */
  musicPlayerSubscription: { uid?: number | string };
  handleMusicPlayerNotify: { state?: number };
  handlePlayerCurrentTimerChangeNotify: Notice;

  // The microphone and voice messages. Lengths and times are seconds.
  oralComplete: OralReport;
  oralVolume: { volume: number };
  recordFinished: { path: string; length: number };
  recordProgress: { time: number };
  recordVolume: { value?: number };
  recordError: { error?: string };
  speexRecordFinished: { path: string; length: number };
  speexRecordProgress: { time: number };
  speexRecordVolume: { value?: number };
  speexRecordError: { error?: string };
  speexPlayerStatus: { status: 'started' | 'playFinished' | 'stoped' };

  // The phone's Bluetooth
  Notification_BLE_SCAN_EVENT: ScannedBleDevice;
  Notification_BLE_RECEIVE_EVENT: { data?: string };
  Notification_BLE_ERROR_EVENT: { error?: number; msg?: string };
}

export type HostEventName = keyof HostEvents;

/** The record of these lies in `data`, which some hosts send as JSON text. */
export const EVENTS_WITH_DATA = new Set<HostEventName>([
  'handleMissionScoreTaskCompleteResult',
  'NOTIFY_GET_WIFI_SIGNAL',
  'NOTIFY_GET_DEVICE_ACTIVITIES_WIFI',
  'Notification_UPDATE_DEVICE_APP_EVENT',
  'Notification_UNINSTALL_DEVICE_APP_EVENT',
  'Notification_ADD_DOWN_LOAD_APP_EVENT',
  'Notification_REFRESH_DOWN_LIST_EVENT',
]);

const SENDERS: [beginning: string, sender: string][] = [
  ['Notification_BLE_', 'BlePlugin'],
  ['record', 'AudioRecordPlugin'],
  ['speexRecord', 'AudioRecordSpeexPlugin'],
  ['speexPlayer', 'SpeexPlayerPlugin'],
];
const OTHER_SENDERS = ['VLKNativePlugin', 'VLKNotification', 'RechargePlugin'];

/** The modules of an iOS host that may send it, the likeliest first. Each says nothing until it has been asked once. */
export const findSenders = (eventName: HostEventName): string[] => [
  ...SENDERS.filter(([beginning]) => eventName.startsWith(beginning)).map(([, sender]) => sender),
  ...OTHER_SENDERS,
];
