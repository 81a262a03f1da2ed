import type { LineAd } from '@/domain/shared/ApiUtils';
import type { TodaySchedule } from '@/domain/weekPlan/TodaySchedule';
import type { JumpRecord } from '@/framework/host';
import type { AlbumPlayLogEntity } from '../records/AlbumPlayLogEntity';
import type { TrackPlayLogEntity } from '../records/TrackPlayLogEntity';
import type { AISession } from './records/AISession';
import type { CurrentBabyEntity } from './records/CurrentBabyEntity';
import type { DeviceExtraInfo } from './records/DeviceExtraInfo';
import { DeviceNetwork } from './records/DeviceNetwork';
import type { EntranceGroup } from './records/EntranceGroup';

export type PlayHistoryType = 'track' | 'album';

/** Where a device is; it counts as known when it has a latitude. */
export interface DeviceLocation {
  latitude?: number;
  longitude?: number;
}

/** The kind of device decides what the page offers. */
export interface DeviceKind {
  isMax: boolean;
  isY1: boolean;
  /** These devices go on with what they are given. */
  isH1: boolean;
  notSupportLocation: boolean;
  /** The first model. */
  isNormalDevie: boolean;
}

/** Everything that the device home shows. What hasn't arrived yet is missing. */
export interface DeviceHomeState extends DeviceKind {
  currentBabyInfo?: CurrentBabyEntity;
  /** The device's picture. */
  currentDevice: { icon?: string };
  currentWifi: DeviceNetwork;
  isOnline: boolean;
  power: number;
  isCharge: boolean;
  endPowerTime: string;
  /** What the device plays, or has played last, since the page is open. */
  playedTrack?: string;
  isPlaying: boolean;
  cefrData?: { level?: string; jump?: JumpRecord };
  extraInfoData?: DeviceExtraInfo;
  /** Missing while nobody knows how it is set. */
  childLock?: boolean;
  bannerArr: LineAd[];
  entranceList: EntranceGroup[];
  todaySchedules?: TodaySchedule[];
  deviceLocation?: DeviceLocation;
  trackPlayHistoryList?: TrackPlayLogEntity[];
  albumPlayHistoryList?: AlbumPlayLogEntity[];
  showPlayHistoryType: PlayHistoryType;
  aiLatestSessions?: AISession[];
  refreshingData: boolean;
  showErrorView: boolean;
  /** Why the server has refused the family or the child. */
  refusal: string;
  showNoBabyView: boolean;
  /** Some parts could not be loaded. */
  isIncomplete: boolean;
}

/** Nothing is known of the child and its device. It names every field, so that it can take the place of another one. */
export const createDeviceHomeState = (): DeviceHomeState => ({
  isMax: false,
  isY1: false,
  isH1: false,
  notSupportLocation: false,
  isNormalDevie: false,
  currentBabyInfo: undefined,
  currentDevice: {},
  currentWifi: new DeviceNetwork(),
  isOnline: false,
  power: 0,
  isCharge: false,
  endPowerTime: '',
  playedTrack: undefined,
  isPlaying: false,
  cefrData: undefined,
  extraInfoData: undefined,
  childLock: undefined,
  bannerArr: [],
  entranceList: [],
  todaySchedules: undefined,
  deviceLocation: undefined,
  trackPlayHistoryList: undefined,
  albumPlayHistoryList: undefined,
  showPlayHistoryType: 'track',
  aiLatestSessions: undefined,
  refreshingData: true,
  showErrorView: false,
  refusal: '',
  showNoBabyView: false,
  isIncomplete: false,
});
