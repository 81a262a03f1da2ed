import type { JumpRecord } from '@/framework/host';
import type { AlbumPlayLogEntity } from '../records/AlbumPlayLogEntity';
import type { TrackPlayLogEntity } from '../records/TrackPlayLogEntity';
import type { AISession } from './records/AISession';
import type { CurrentBabyEntity } from './records/CurrentBabyEntity';
import { DeviceExtraInfo } from './records/DeviceExtraInfo';
import type { DeviceNetwork } from './records/DeviceNetwork';
import type { EntranceGroup } from './records/EntranceGroup';
import type { TodaySchedule } from './records/TodaySchedule';

export type PlayHistoryType = 'track' | 'album';

/** Where a device is; it counts as known when it has a latitude. */
export interface DeviceLocation {
  latitude?: number;
  longitude?: number;
}

/** Everything that the device home shows. What hasn't arrived yet is missing. */
export interface DeviceHomeState {
  currentBabyInfo?: CurrentBabyEntity;
  /** The device's picture. */
  currentDevice: { icon?: string };
  currentWifi: DeviceNetwork;
  isOnline: boolean;
  power: number;
  isCharge: boolean;
  endPowerTime: string;
  isNormalDevie: boolean;
  /** What the device plays, or has played last, since the page is open. */
  playedTrack?: string;
  isPlaying: boolean;
  cefrData?: { level?: string; jump?: JumpRecord };
  extraInfoData: DeviceExtraInfo;
  bannerArr: { coverUrl?: string; jump?: JumpRecord }[];
  entranceList: EntranceGroup[];
  todaySchedules?: TodaySchedule[];
  deviceLocation?: DeviceLocation;
  trackPlayHistoryList?: TrackPlayLogEntity[];
  albumPlayHistoryList?: AlbumPlayLogEntity[];
  showPlayHistoryType: PlayHistoryType;
  aiLatestSessions?: AISession[];
  refreshingData: boolean;
  showErrorView: boolean;
  showNoBabyView: boolean;
}

export const NO_NETWORK: DeviceNetwork = { ssid: '', slot: 0 };

export const createDeviceHomeState = (): DeviceHomeState => ({
  currentDevice: {},
  currentWifi: NO_NETWORK,
  isOnline: false,
  power: 0,
  isCharge: false,
  endPowerTime: '',
  isNormalDevie: false,
  isPlaying: false,
  extraInfoData: new DeviceExtraInfo(),
  bannerArr: [],
  entranceList: [],
  showPlayHistoryType: 'track',
  refreshingData: true,
  showErrorView: false,
  showNoBabyView: false,
});
